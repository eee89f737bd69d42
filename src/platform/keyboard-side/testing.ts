/** What the keyboard's side has a use for: a host app may know no more. */
const KEYS = new Set([
  "theme",
  "haptic_enabled",
  "sound_enabled",
  "popup_enabled",
  "onboarded",
  "profile_setup_done",
  "interests_setup_done",
  "permissions_declared",
  "settings_json",
  "suggest_enabled",
  "chat_capture_enabled",
  "accessibility_button_enabled",
  "api_base_url",
  "auth_device_key",
  "last_chat_snapshot",
  "last_chat_capture_status",
  "last_chat_capture_summary",
  "last_chat_capture_at",
  "last_chat_capture_trigger",
  "suggest_scan_limit",
  "full_access_enabled",
  "keyboard_appeared",
  "pending_suggest_ocr",
  "pending_finds",
  "pending_accessibility_disclosure",
  "ios_suggest_thread_id",
  "translate_languages",
  "rewrite_styles",
  "humanize_styles",
  "ios_host_compose_draft",
  "appearance",
  "suggest_place",
  "app_config_json",
  "app_config_version",
  "user_config_version",
  "writer_inference",
]);

function mustKnow(key: string) {
  if (!KEYS.has(key)) throw new Error(`The keyboard's side knows no "${key}"`);
}

/** The store of a host app that keeps what the keyboard has a use for, and refuses everything else. */
export function createHostStore(texts: Record<string, string>) {
  const stored = new Map(Object.entries(texts));
  return {
    stored,
    async getItem(key: string): Promise<string | null> {
      mustKnow(key);
      return stored.get(key) ?? null;
    },
    async setItem(key: string, text: string): Promise<void> {
      mustKnow(key);
      stored.set(key, text);
    },
    getAll: async () => Object.fromEntries(stored),
  };
}
