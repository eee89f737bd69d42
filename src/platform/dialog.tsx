import { type ReactNode, use, useLayoutEffect } from "react";
import { type ModalProps, Modal as PhoneModal, StyleSheet } from "react-native";
import {
  initialWindowMetrics,
  SafeAreaFrameContext,
  SafeAreaProvider,
} from "react-native-safe-area-context";
import { raiseKeyboard } from "./dialog-keyboard";
import { useDialogRest } from "./dialog-rest";
import { RestingView } from "./drawing/resting-view";
import { lowerLastPress, withoutFinger } from "./last-press";

/** A dialog over all else. */
export const Modal = ({ children, onRequestClose, ...props }: ModalProps) => (
  <PhoneModal
    statusBarTranslucent
    navigationBarTranslucent
    {...props}
    onRequestClose={withoutFinger(onRequestClose)}
  >
    <Content>{children}</Content>
  </PhoneModal>
);

/**
 * The dialog's window reaches beneath the phone's bars, also where the app lies between them: so it has a
 * safe area of its own.
 */
function Content({ children }: { children: ReactNode }) {
  useLayoutEffect(raiseKeyboard, []);
  const isResting = useDialogRest();
  // The window below can begin beneath the phone's bar.
  const bar = use(SafeAreaFrameContext)?.y ?? 0;
  useLayoutEffect(() => {
    lowerLastPress(bar);
    return () => lowerLastPress(-bar);
  }, [bar]);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.measured}>
      <RestingView isResting={isResting} style={styles.content}>
        {children}
      </RestingView>
    </SafeAreaProvider>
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
