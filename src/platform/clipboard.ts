import Clipboard from "@react-native-clipboard/clipboard";

/** Puts a text on the clipboard; fails when no clipboard took it. */
export const copyText = async (text: string): Promise<void> => Clipboard.setString(text);

/** Puts a text on the clipboard by any means, and tells whether that worked. */
export const copyPlainText = (text: string): Promise<boolean> =>
  copyText(text).then(
    () => true,
    () => false,
  );
