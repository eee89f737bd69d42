import { type ReactNode, useLayoutEffect, useState } from "react";
import type { ModalProps } from "react-native";
import { Modal as PlainModal } from "../platform/dialog";
import { dialogOpened, numberDialog } from "../platform/in-front";
import { BriefNewsNote } from "./BriefNewsNote";
import { IsHushed, OwnDialog } from "./Hush";
import { useOnScreen } from "./on-screen";
import { useAnnounced } from "./use-announced";

/**
 * A dialog over the screen, which says nothing by itself meanwhile. It rests with its page, or it would lie over
 * what covers that. Its name is that of the heading at its top, or an `aria-label`.
 */
export function Modal({ visible = true, children, ...props }: ModalProps) {
  const isOnScreen = useOnScreen();
  const isOpen = visible && isOnScreen;
  return (
    <PlainModal {...props} visible={isOpen}>
      <InFront isOpen={isOpen}>
        <Name>{props["aria-label"]}</Name>
        {children}
        <BriefNewsNote />
      </InFront>
    </PlainModal>
  );
}

/** Phones have no name for a dialog. */
function Name({ children }: { children: string | undefined }) {
  useAnnounced(children);
  return null;
}

/** Stays for one opening. */
function InFront({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const [dialog] = useState(numberDialog);
  useLayoutEffect(() => (isOpen ? dialogOpened(dialog) : undefined), [isOpen, dialog]);
  return (
    <OwnDialog value={dialog}>
      {/* What it comes to say while it fades away is news to nobody. */}
      <IsHushed value={!isOpen}>{children}</IsHushed>
    </OwnDialog>
  );
}
