import { Share } from "react-native";
import type { SharedContent } from "./share.types";

/** Opens the share sheet; done when the sheet has closed. One that was waved away may fail. */
export const share = async (content: SharedContent): Promise<void> => {
  await Share.share(content);
};
