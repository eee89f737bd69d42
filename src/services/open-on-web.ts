import { openAddress } from "../platform/app-life/links";
import { isSeen } from "../platform/press-meant";
import { steadyNow } from "../platform/steady-clock";
import { isWebAddress } from "../words/web-address";

let latest = { url: "", at: 0 };

/** Opens a page in the browser, one for a double tap. Another kind of address would have another app do something. */
export async function openOnWeb(url: string): Promise<void> {
  const at = steadyNow();
  const isOpen = url === latest.url && !isSeen(at - latest.at);
  if (!isWebAddress(url) || isOpen) return;
  latest = { url, at };
  await openAddress(url).catch(() => {});
}
