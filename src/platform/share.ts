import { Share } from "react-native";
import { openOnce } from "./open-once";
import type { SharedContent } from "./share.types";

/**
 * Opens the share sheet. A phone is done then, and never tells what has become of it. A browser is done when the sheet
 * has closed, and fails when it was waved away.
 */
export const share = (content: SharedContent): Promise<void> =>
  openOnce(JSON.stringify(content), async () => {
    await Share.share(content);
  });
