import { openOnce } from "../open-once";
import { createListeners } from "../store";

const links = createListeners<string>();

/** A link to the app travels in the page's address, because that address itself is not the app's. */
export async function initialLink(): Promise<string | null> {
  return new URLSearchParams(window.location.search).get("link");
}

export const onLink = (listener: (url: string) => void) => links.subscribe(listener);

/** Opens a link to the app, as a tap on it in another app does. */
export const followLink = (url: string) => links.tell(url);

export const openAddress = (url: string): Promise<void> =>
  openOnce(url, async () => {
    if (url.startsWith("kiru:")) followLink(url);
    else window.open(url, "_blank", "noopener");
  });
