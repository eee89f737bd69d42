/**
 * Everything that a hand can do to the phone from outside the app. The controls beside the phone
 * and the tests both use this one object, as `window.__kiru`.
 */
import { publishLabAppearance, publishLabScreen } from "../src/app/lab/ui-lab";
import { pressBack } from "../src/platform/app-life/back";
import { followLink } from "../src/platform/app-life/links";
import { battleZoneLog, cameraEyes, missingModules } from "../src/platform/battlezone/modules";
import { showKeyboard } from "../src/platform/keyboard";
import { buildKind, roomNotices } from "../src/platform/keyboard-side/app-config";
import { phoneCalendar } from "../src/platform/keyboard-side/calendar-events";
import { raiseNativeEvent } from "../src/platform/keyboard-side/native-events";
import type { ChatCaptureResult } from "../src/platform/keyboard-side/native-events.types";
import {
  breakStorage,
  getAllShared,
  getSharedItem,
  keyboardGrants,
  setSharedItem,
} from "../src/platform/keyboard-side/shared-storage";
import { phoneTexts, receiveText } from "../src/platform/keyboard-side/sms-ledger";
import { changePushToken, openNotice, sendPush, startFromNotice } from "../src/platform/messaging";
import type { PushMessage } from "../src/platform/messaging.types";
import { permissionAnswers } from "../src/platform/permissions";
import type { Permission, PermissionAnswer } from "../src/platform/permissions.types";
import { embeddedInterviewer, raisePersonaVoice } from "../src/platform/persona-voice";
import { createQueue } from "../src/platform/queue";
import { forgetEverything } from "../src/platform/remembered";
import { googleKnowsBuild } from "../src/platform/sign-in/google-sign-in";
import { showSystemPage, systemQuestions } from "../src/platform/system";
import { storeSession } from "../src/services/account/signed-in";
import { previewEyes } from "./camera/camera-eyes";
import { type CameraPlayer, cameraPlayer } from "./camera/camera-player";
import { showHomeScreen } from "./system/home-screen";
import { showToast } from "./system/latest-toast";
import { tellServer } from "./tell-server";

/** What another app hands over when the user shares something into this one. */
interface SharedItem {
  text?: string;
  url?: string;
  image_b64?: string;
  source_app?: string;
}

cameraEyes.set(previewEyes);

const inTurn = createQueue();

const shareIntoApp = (item: SharedItem): Promise<void> =>
  inTurn(async () => {
    const queue = JSON.parse((await getSharedItem("pending_finds")) || "[]");
    const pending = { text: "", url: "", image_b64: "", source_app: "", ...item };
    await setSharedItem("pending_finds", JSON.stringify([...queue, pending]));
    showHomeScreen(false);
    raiseNativeEvent("KiruShare", undefined);
  });

async function captureChat(result: ChatCaptureResult): Promise<void> {
  await setSharedItem("last_chat_snapshot", result.snapshot_json);
  raiseNativeEvent("ChatCaptureResult", result);
  showToast(`Chat captured: ${result.summary}`);
}

async function askForConsent(): Promise<void> {
  await setSharedItem("pending_accessibility_disclosure", "true");
  raiseNativeEvent("KiruAccessibilityDisclosure", undefined);
}

/** A device key for somebody whom the local server knows. */
export const deviceKeyOf = async (email: string): Promise<string> =>
  (await tellServer("sign-in", { email })).device_key;

/** Signs somebody in for the next start of the app. */
export async function signIn(email: string): Promise<void> {
  const deviceKey = await deviceKeyOf(email);
  await storeSession({ apiBaseUrl: window.location.origin, deviceKey });
  await setSharedItem("onboarded", "true");
}

/** Enters the app as somebody, past the login screen. */
async function signInAs(email: string): Promise<void> {
  await signIn(email);
  window.location.reload();
}

/** Presses a button of the question that the phone shows; false when there is no such button. */
function answerQuestion(button: string): boolean {
  const question = systemQuestions.get()[0];
  const at = question?.buttons.indexOf(button) ?? -1;
  if (at >= 0) question?.answer(at);
  return at >= 0;
}

function startAnew(): void {
  forgetEverything();
  sessionStorage.clear();
  window.location.reload();
}

export const phone = {
  back: pressBack,
  /** Puts the app behind the home screen, or brings it back to the front. */
  leaveApp: () => showHomeScreen(true),
  returnToApp: () => showHomeScreen(false),
  showKeyboard,
  hideKeyboard: () => showKeyboard(0),

  signInAs,
  openLink(address: string) {
    showHomeScreen(false);
    followLink(address);
  },
  share: shareIntoApp,
  captureChat,
  askForConsent,
  sendPush,
  openNotice(message: PushMessage) {
    showHomeScreen(false);
    openNotice(message);
  },
  startFromNotice,
  changePushToken,
  notices: roomNotices.get,

  openSettings: showSystemPage,
  question: () => systemQuestions.get()[0]?.title ?? "",
  answerQuestion,
  grants: keyboardGrants.get,
  setGrants: (grants: Partial<ReturnType<typeof keyboardGrants.get>>) =>
    keyboardGrants.set({ ...keyboardGrants.get(), ...grants }),
  setPermissions: (answers: Partial<Record<Permission, PermissionAnswer>>) =>
    permissionAnswers.set({ ...permissionAnswers.get(), ...answers }),
  /** A host app with an interviewer of its own, and the voices that it can't get. */
  setInterviewer: embeddedInterviewer.change,
  raisePersonaVoice,
  /** A host app that lacks the means to read the texts, or to use the calendar. */
  setTexts: phoneTexts.change,
  setCalendar: phoneCalendar.change,
  receiveText,
  /** Whom the camera sees in the games of Vazuva Vive, and what the app does about it. */
  playForCamera: (name: CameraPlayer) => cameraPlayer.set({ name }),
  battleZone: battleZoneLog.get,
  setMissingModules: missingModules.set,
  setStoreBuild: (playStore: boolean) => buildKind.set({ playStore }),
  /** Google signs nobody in to a build that isn't registered with it. */
  setGoogleRegistration: googleKnowsBuild.set,

  storage: { get: getSharedItem, set: setSharedItem, getAll: getAllShared, break: breakStorage },
  /** Only in the lab, where they show any screen straight away, and in any look. */
  showLabScreen: publishLabScreen,
  changeLabLook: publishLabAppearance,
  /** A phone on which the app was just installed. */
  startAnew,
};

export type Phone = typeof phone;

declare global {
  interface Window {
    __kiru: Phone;
  }
}
