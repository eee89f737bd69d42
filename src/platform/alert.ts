import { Alert } from "react-native";

/** Tells the user something in a dialog of the phone's own, with one button to close it. */
export const showAlert = (title: string, message: string) => Alert.alert(title, message);
