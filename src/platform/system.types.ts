/** A question in a dialog of the phone's own. */
export interface SystemQuestion {
  title: string;
  message: string;
  buttons: string[];
}

/** Pages of the phone's own: its settings, and its calendar. */
export type SystemPage =
  | "accessibility"
  | "input-methods"
  | "input-method-picker"
  | "app-details"
  | "keyboard-settings"
  | "calendar";
