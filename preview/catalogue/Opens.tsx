import { type ReactNode, useState } from "react";
import { showKeyboard } from "../../src/platform/keyboard";
import { BoardButton } from "../../src/ui/board/BoardButton";
import { Modal } from "../../src/ui/dialog";

interface OpensProps {
  label: string;
  screen: (onClose: () => void) => ReactNode;
}

/** Opens a screen or a sheet in the whole window. */
export function Opens({ label, screen }: OpensProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => {
    showKeyboard(0);
    setOpen(false);
  };
  return (
    <>
      <BoardButton label={label} onPress={() => setOpen(true)} />
      <Modal visible={isOpen} transparent animationType="fade" onRequestClose={close}>
        {screen(close)}
      </Modal>
    </>
  );
}
