const listeners = new Set<{ hear: () => boolean }>();

export function onBack(hear: () => boolean): () => void {
  const listener = { hear };
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Presses the phone's back button. It travels as an Escape key, because an open modal takes that key
 * on the document, before it comes to the window: one press does one thing.
 */
export function pressBack(): void {
  document.dispatchEvent(new KeyboardEvent("keydown", { key: "Escape", bubbles: true }));
}

window.addEventListener("keydown", (event) => {
  if (event.key !== "Escape" || event.repeat || event.defaultPrevented) return;
  for (const listener of [...listeners].reverse()) if (listener.hear()) return;
});

/** Makes the browser's own back button the phone's, for as long as the page is open. */
export function takeBrowserBack(): void {
  // There is always one entry of ours to go back from.
  const keepEntry = () => window.history.pushState("app", "");
  window.addEventListener("popstate", () => {
    keepEntry();
    pressBack();
  });
  keepEntry();
}
