/** The keys of the store that the app and the keyboard share. A host app may know no others. */
export const SHARED_KEYS = {
  theme: "theme",
  hapticEnabled: "haptic_enabled",
  soundEnabled: "sound_enabled",
  popupEnabled: "popup_enabled",
  onboarded: "onboarded",
  profileSetupDone: "profile_setup_done",
  interestsSetupDone: "interests_setup_done",
  permissionsDeclared: "permissions_declared",
  settingsJson: "settings_json",
  suggestEnabled: "suggest_enabled",
  chatCaptureEnabled: "chat_capture_enabled",
  accessibilityButtonEnabled: "accessibility_button_enabled",
  apiBaseUrl: "api_base_url",
  authDeviceKey: "auth_device_key",
  lastChatSnapshot: "last_chat_snapshot",
  lastChatCaptureStatus: "last_chat_capture_status",
  lastChatCaptureSummary: "last_chat_capture_summary",
  lastChatCaptureAt: "last_chat_capture_at",
  lastChatCaptureTrigger: "last_chat_capture_trigger",
  suggestScanLimit: "suggest_scan_limit",
  fullAccessEnabled: "full_access_enabled",
  keyboardAppeared: "keyboard_appeared",
  pendingSuggestOcr: "pending_suggest_ocr",
  pendingFinds: "pending_finds",
  pendingAccessibilityDisclosure: "pending_accessibility_disclosure",
  iosSuggestThreadId: "ios_suggest_thread_id",
  translateLanguages: "translate_languages",
  rewriteStyles: "rewrite_styles",
  humanizeStyles: "humanize_styles",
  hostComposeDraft: "ios_host_compose_draft",
  appearance: "appearance",
  suggestPlace: "suggest_place",
  appConfigJson: "app_config_json",
  appConfigVersion: "app_config_version",
  userConfigVersion: "user_config_version",
  writerInference: "writer_inference",
} as const;

export type SharedKey = (typeof SHARED_KEYS)[keyof typeof SHARED_KEYS];

const KNOWN = new Set<string>(Object.values(SHARED_KEYS));

/** For stand-ins of a host app, which refuse all else. */
export function mustKnow(key: string): void {
  if (!KNOWN.has(key)) throw new Error(`The keyboard's side knows no "${key}"`);
}
