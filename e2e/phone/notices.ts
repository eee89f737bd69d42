/** Notices on a phone, as Firebase hands over those that were tapped. */

export interface TappedNotice {
  messageId: string;
  data: Record<string, string>;
}

/** `tell` raises an event in the app. */
export function createNotices(tell: (event: string, payload: unknown) => void) {
  /** By which the activity was started. */
  let start: TappedNotice | null = null;
  let tappedLater: TappedNotice | null = null;
  const given = new Set<string>();

  const modules = {
    NativeRNFBTurboApp: {
      getConstants: () => ({
        NATIVE_FIREBASE_APPS: [{ appConfig: { name: "[DEFAULT]" }, options: {} }],
      }),
      eventsNotifyReady() {},
      eventsAddListener() {},
      eventsRemoveListener() {},
    },
    NativeRNFBTurboMessaging: {
      getToken: async () => "phone-1",
      async deleteToken() {},
      /** One that was tapped while the app ran is given here once more, before any newer one. */
      async getInitialNotification() {
        const notice = tappedLater ?? start;
        if (tappedLater) tappedLater = null;
        else if (notice && given.has(notice.messageId)) return null;
        else if (notice) given.add(notice.messageId);
        return notice;
      },
    },
  };

  return {
    modules,
    startFrom(notice: TappedNotice | null) {
      start = notice;
    },
    /** Taps a notice while the app's activity exists. */
    tap(notice: TappedNotice) {
      tappedLater = notice;
      tell("rnfb_messaging_notification_opened", notice);
    },
  };
}
