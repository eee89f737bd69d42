import { mayLockAccessibility } from "../../platform/keyboard-side/app-config";

/** What the user is told before the keyboard may read a chat. */
export const ACCESSIBILITY_DISCLOSURE_TITLE = "KIRU ZOLT";

export const ACCESSIBILITY_DISCLOSURE_PARAGRAPHS = [
  "When you tap Suggest, KIRU suggests replies that fit the chat, using the visible messages and the contact name.",
  "This is optional. It uses accessibility only when you ask, not for ads. Turn it off anytime in Android settings.",
];

/** Android has that menu only once it has kept the switch from being turned on. */
const UNLOCK =
  "If Android won't let you turn it on, open Settings, Apps, KIRU ZOLT, tap ⋮ and choose “Allow restricted settings”.";

/** The same, with the way past Android's lock where there may be one. */
export const accessibilityParagraphs = () =>
  mayLockAccessibility()
    ? [...ACCESSIBILITY_DISCLOSURE_PARAGRAPHS, UNLOCK]
    : ACCESSIBILITY_DISCLOSURE_PARAGRAPHS;

export const ACCESSIBILITY_ACCEPT_LABEL = "Enable accessibility";
export const ACCESSIBILITY_DECLINE_LABEL = "Later";

export const accessibilityDisclosureBody = () => ACCESSIBILITY_DISCLOSURE_PARAGRAPHS.join("\n\n");
