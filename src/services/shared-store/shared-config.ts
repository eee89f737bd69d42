import { clampSuggestScanLimit, SUGGEST_SCAN_LIMIT } from "./scan-limit";

/** What the app reads of the shared store in one go; each field has the name of its key. */
export interface SharedConfig {
  theme: string;
  haptic_enabled: boolean;
  sound_enabled: boolean;
  popup_enabled: boolean;
  onboarded: boolean;
  /** Null while the server hasn't told: that is no "no". */
  profile_setup_done: boolean | null;
  interests_setup_done: boolean | null;
  permissions_declared: boolean;
  settings_json: string;
  suggest_enabled: boolean;
  chat_capture_enabled: boolean;
  accessibility_button_enabled: boolean;
  api_base_url: string;
  auth_device_key: string;
  last_chat_snapshot: string;
  last_chat_capture_status: string;
  last_chat_capture_summary: string;
  last_chat_capture_at: string;
  last_chat_capture_trigger: string;
  suggest_scan_limit: number;
  translate_languages: string;
  rewrite_styles: string;
  humanize_styles: string;
  writer_inference: WriterInference;
}

/** Where the writer keys think: on the server or on the phone. */
type WriterInference = "api" | "on_device";

export const DEFAULT_CONFIG: SharedConfig = {
  theme: "ink",
  haptic_enabled: false,
  sound_enabled: false,
  popup_enabled: false,
  onboarded: false,
  profile_setup_done: null,
  interests_setup_done: null,
  permissions_declared: false,
  settings_json: "{}",
  suggest_enabled: true,
  chat_capture_enabled: false,
  accessibility_button_enabled: false,
  api_base_url: "",
  auth_device_key: "",
  last_chat_snapshot: "",
  last_chat_capture_status: "",
  last_chat_capture_summary: "",
  last_chat_capture_at: "",
  last_chat_capture_trigger: "",
  suggest_scan_limit: SUGGEST_SCAN_LIMIT.default,
  translate_languages: "",
  rewrite_styles: "",
  humanize_styles: "",
  writer_inference: "api",
};

/** Some of the store's texts by their keys. */
export type Texts = Partial<Record<string, string>>;

/** What is read by its default alone. */
type PlainFields = {
  [Key in keyof SharedConfig as string extends SharedConfig[Key]
    ? Key
    : boolean extends SharedConfig[Key]
      ? Key
      : never]: SharedConfig[Key];
};

/** Reads the store's texts; a missing or damaged one gives the field's default. */
export function parseSharedConfig(texts: Texts): SharedConfig {
  const fields = Object.entries(DEFAULT_CONFIG).map(([key, usual]) => {
    const text = texts[key];
    return [key, text && typeof usual === "boolean" ? text === "true" : text || usual];
  });
  const plain: PlainFields = Object.fromEntries(fields);
  return {
    ...plain,
    profile_setup_done: parseAnswer(texts.profile_setup_done),
    interests_setup_done: parseAnswer(texts.interests_setup_done),
    suggest_scan_limit: clampSuggestScanLimit(Number.parseInt(texts.suggest_scan_limit ?? "", 10)),
    writer_inference: parseWriterInference(texts.writer_inference),
  };
}

/** Reads some of the store's texts; what isn't among them stays out. */
export const parseSharedTexts = (texts: Texts): Partial<SharedConfig> =>
  Object.fromEntries(
    Object.entries(parseSharedConfig(texts)).filter(([key]) => texts[key] !== undefined),
  );

const parseAnswer = (text = ""): boolean | null =>
  text === "true" ? true : text === "false" ? false : null;

export const parseWriterInference = (value: unknown): WriterInference =>
  value === "on_device" ? "on_device" : "api";
