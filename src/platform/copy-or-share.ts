import { share } from "./share";

/** Hands a text to the user: on the phone through the share sheet, which can copy it too. */
export const copyOrShare = (message: string): Promise<void> => share({ message });
