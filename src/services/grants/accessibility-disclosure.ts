/** What the user is told before the keyboard may read a chat. */
export const ACCESSIBILITY_DISCLOSURE_TITLE = "KIRU ZOLT";

export const ACCESSIBILITY_DISCLOSURE_PARAGRAPHS = [
  "When you tap Suggest, KIRU suggests replies that fit the chat, using the visible messages and the contact name.",
  "This is optional. It uses accessibility only when you ask, not for ads. Turn it off anytime in Android settings.",
];

export const ACCESSIBILITY_ACCEPT_LABEL = "Enable accessibility";
export const ACCESSIBILITY_DECLINE_LABEL = "Later";

export const accessibilityDisclosureBody = () => ACCESSIBILITY_DISCLOSURE_PARAGRAPHS.join("\n\n");
