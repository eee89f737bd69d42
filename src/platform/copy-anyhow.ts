import { copyPlainText } from "./clipboard";
import { copyOrShare } from "./copy-or-share";

/** Copies a text, and tells whether that worked. Without a clipboard, the share sheet takes it. */
export const copyAnyhow = async (text: string): Promise<boolean> =>
  (await copyPlainText(text)) ||
  copyOrShare(text).then(
    () => true,
    () => false,
  );
