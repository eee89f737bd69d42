import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { type ModalProps, StyleSheet, View, Modal as WebModal } from "react-native";
import { useDialogRest } from "./dialog-rest";
import { withoutFinger } from "./last-press";

/**
 * A dialog over all else. The browser's kit stacks dialogs in the order in which their screens were
 * drawn: one that opens is made anew, so that the newest lies on top, as on the phone.
 */
export function Modal({
  visible = true,
  onDismiss,
  onRequestClose,
  children,
  ...props
}: ModalProps) {
  const [shown, setShown] = useState({ visible: false, opening: 0, isKept: false });
  if (visible !== shown.visible) {
    const opening = shown.opening + Number(visible);
    setShown({ visible, opening, isKept: true });
  }
  if (!shown.isKept) return null;
  return (
    <WebModal
      {...props}
      key={shown.opening}
      visible={visible}
      onRequestClose={withoutFinger(onRequestClose)}
      onDismiss={() => {
        setShown((now) => ({ ...now, isKept: now.visible }));
        onDismiss?.();
      }}
    >
      <Focused name={props["aria-label"]}>{children}</Focused>
    </WebModal>
  );
}

/**
 * Takes the focus for the dialog itself. The kit would give it to the first button, which whoever is
 * typing as the dialog comes would press with the next space.
 */
function Focused({ name, children }: { name?: string; children: ReactNode }) {
  const dialog = useRef<View>(null);
  const isResting = useDialogRest();
  // At the second drawing, when the dialog below no longer holds the focus.
  const [isDrawn, setDrawn] = useState(false);
  useLayoutEffect(() => {
    const element = dialog.current as unknown as HTMLElement;
    if (!isDrawn) setDrawn(true);
    else if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
  }, [isDrawn]);
  // The kit's dialogs have no name of their own: without one given, it is that of their heading.
  useLayoutEffect(() => {
    const element = dialog.current as unknown as HTMLElement;
    const title = name ?? element.querySelector("h1, [role=heading]")?.textContent;
    if (title) element.closest("[aria-modal]")?.setAttribute("aria-label", title);
  });
  return (
    <View
      ref={dialog}
      tabIndex={-1}
      style={[styles.dialog, { pointerEvents: isResting ? "none" : "auto" }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ dialog: { flex: 1, outlineWidth: 0 } });
