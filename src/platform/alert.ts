import { Alert } from "react-native";

/** Tells the user something in a dialog of the phone's own, with one button to close it. */
export const showAlert = (title: string, message: string) => Alert.alert(title, message);

/** The same with a second button, which leads to where it can be put right. */
export const showAlertWithWay = (title: string, message: string, way: string, go: () => void) =>
  Alert.alert(title, message, [{ text: "Not now" }, { text: way, onPress: go }]);
