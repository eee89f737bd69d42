import { openAddress } from "../platform/app-life/links";
import { isWebAddress } from "../words/web-address";

/** Opens a page in the browser. Another kind of address would have another app do something. */
export async function openOnWeb(url: string): Promise<void> {
  if (isWebAddress(url)) await openAddress(url).catch(() => {});
}
