/** A screen reader hears only what comes into a region that it knows already. */
const COMES_MS = 100;
const STAYS_MS = 1000;

let region: HTMLElement | null = null;

export function announce(text: string): void {
  region ??= openRegion();
  const live = region;
  // One line for each: the same words twice are news twice.
  const line = document.createElement("p");
  line.textContent = text;
  setTimeout(() => live.append(line), COMES_MS);
  setTimeout(() => line.remove(), COMES_MS + STAYS_MS);
}

/** Not part of the page, where its words would stand a second time for whoever searches it. */
function openRegion(): HTMLElement {
  const host = document.createElement("div");
  host.style.cssText = "position: fixed; width: 1px; height: 1px; overflow: hidden; opacity: 0";
  const live = document.createElement("div");
  live.setAttribute("aria-live", "polite");
  host.attachShadow({ mode: "closed" }).append(live);
  document.body.append(host);
  return live;
}

/** Speaks a text that has just come into view. A browser does so by itself: its role tells it. */
export const announceShown = (_text: string): void => {};
