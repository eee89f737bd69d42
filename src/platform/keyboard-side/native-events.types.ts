/** A chat that the keyboard has just read from the screen. */
export interface ChatCaptureResult {
  snapshot_json: string;
  status: string;
  summary: string;
  at: string;
  trigger: string;
}

/** What the keyboard's side tells the app: each event with what it carries. */
export interface NativeEvents {
  ChatCaptureResult: ChatCaptureResult;
  /** Something was shared into the app; it waits under "pending_finds". */
  KiruShare: undefined;
  /** The keyboard wants the user to be asked for the accessibility consent. */
  KiruAccessibilityDisclosure: undefined;
}
