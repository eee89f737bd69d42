import { Share } from "react-native";
import type { SharedContent } from "./share.types";

/**
 * Opens the share sheet. A phone is done then, and never tells what has become of it. A browser is done when the sheet
 * has closed, and fails when it was waved away.
 */
export const share = async (content: SharedContent): Promise<void> => {
  await Share.share(content);
};
