/*
 * Offers to add a message's event to the phone's calendar and turns into a note once that is done.
 */
import { GlowButton } from "../../ui/glow/GlowButton";
import { icons } from "../../ui/icons";
import { useArrivalAnnounced } from "../../ui/use-announced";
import type { StagedEvent } from "../assistant-client";
import { Note } from "./Note";
import { addEvent, type StagedMessage, useProgress } from "./staged";

interface EventButtonProps {
  staged: StagedMessage;
  event: StagedEvent;
  /** Whose calendar takes it. */
  accountEmail: string;
  isBusy: boolean;
}

/** Puts the event of a message into the phone's calendar, or says that it is there. */
export function EventButton({ staged, event, accountEmail, isBusy }: EventButtonProps) {
  const progress = useProgress("event", staged);
  // Either is enough: the phone may have added the event while the message from the server still
  // says "pending".
  const isAdded = progress === "added" || event.status === "added";
  const outcome = isAdded ? "Added to your calendar" : "";
  // Stands before the early returns, since hooks must run in the same order on each render.
  useArrivalAnnounced(outcome);
  if (outcome) return <Note text={outcome} />;
  // With any other status there is nothing left to press.
  if (event.status !== "pending") return null;
  return (
    <GlowButton
      label="Add to calendar"
      aria-busy={progress === "running"}
      icon={icons.calendar}
      disabled={isBusy || progress === "running"}
      onPress={() => void addEvent(staged, accountEmail)}
    />
  );
}
