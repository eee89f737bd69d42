import { Share } from "react-native";

/** Hands a text to the user: on the phone through the share sheet, which can copy it too. */
export async function copyOrShare(message: string): Promise<void> {
  await Share.share({ message });
}
