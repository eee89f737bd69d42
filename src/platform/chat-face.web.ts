const STYLE_ID = "kiru-chat-face";

/** What marks a picture as a portrait, which the page keeps above the frame around it. */
export function markChatFace() {
  if (!document.getElementById(STYLE_ID)) {
    const style = document.createElement("style");
    style.id = STYLE_ID;
    style.textContent = "[data-chat-face] { z-index: 1 !important }";
    document.head.append(style);
  }
  return { dataSet: { chatFace: "" } };
}
