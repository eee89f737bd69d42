import { type ModalProps, Modal as PhoneModal, StyleSheet, View } from "react-native";
import { initialWindowMetrics, SafeAreaProvider } from "react-native-safe-area-context";
import { raiseKeyboard } from "./dialog-keyboard";

/**
 * A dialog over all else. Its window reaches beneath the phone's bars, also where the app lies
 * between them: so it has a safe area of its own.
 */
export function Modal({ onShow, children, ...props }: ModalProps) {
  return (
    <PhoneModal
      statusBarTranslucent
      navigationBarTranslucent
      {...props}
      onShow={(event) => {
        raiseKeyboard();
        onShow?.(event);
      }}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.measured}>
        <View style={styles.content}>{children}</View>
      </SafeAreaProvider>
    </PhoneModal>
  );
}

/**
 * At first the dialog is laid out too low by the height of the bars. What is measured reaches past
 * the window's foot even then, or the safe area would be none for a moment and the content jump.
 */
const BEYOND = 1000;

const styles = StyleSheet.create({
  measured: { marginBottom: -BEYOND },
  content: { flex: 1, marginBottom: BEYOND },
});
