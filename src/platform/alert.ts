import { Alert } from "react-native";
import type { Rationale } from "./permissions.types";

/** Tells the user something in a dialog of the phone's own, with one button to close it. */
export const showAlert = (title: string, message: string) => Alert.alert(title, message);

/** The same with a second button, which leads to where it can be put right. */
export const showAlertWithWay = (title: string, message: string, way: string, go: () => void) =>
  Alert.alert(title, message, [{ text: "Not now" }, { text: way, onPress: go }]);

/** Asks in such a dialog. Only its positive button is a yes; it can also be waved away. */
export const askByAlert = ({ title, message, buttonNegative, buttonPositive }: Rationale) =>
  new Promise<boolean>((resolve) => {
    const answers = (isYes: boolean) => () => resolve(isYes);
    Alert.alert(
      title,
      message,
      [
        { text: buttonNegative, onPress: answers(false) },
        { text: buttonPositive, onPress: answers(true) },
      ],
      { cancelable: true, onDismiss: answers(false) },
    );
  });
