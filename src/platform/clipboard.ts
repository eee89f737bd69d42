import Clipboard from "@react-native-clipboard/clipboard";

/** Puts a text on the clipboard; fails when no clipboard took it. */
export const copyText = async (text: string): Promise<void> => Clipboard.setString(text);
