import { Share } from "react-native";
import type { SharedContent } from "./share.types";

/** Opens the share sheet; done when the sheet has closed, whether or not something was shared. */
export const share = async (content: SharedContent): Promise<void> => {
  await Share.share(content);
};
