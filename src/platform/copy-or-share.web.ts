import { copyText } from "./clipboard";
import { share } from "./share";

/** The clipboard at once where the browser allows it, else the share sheet. */
export const copyOrShare = (message: string): Promise<void> =>
  copyText(message).catch(() => share({ message }));
