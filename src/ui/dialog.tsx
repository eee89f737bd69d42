import type { ModalProps } from "react-native";
import { Modal as PlainModal } from "../platform/dialog";
import { useOnScreen } from "./on-screen";

/** A dialog over the screen. It rests with its page, or it would lie over what covers that. */
export function Modal({ visible = true, ...props }: ModalProps) {
  const isOnScreen = useOnScreen();
  return <PlainModal {...props} visible={visible && isOnScreen} />;
}
