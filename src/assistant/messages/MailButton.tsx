/*
 * Offers to send a message's mail and turns into a note once the message says that it was sent.
 */
import { GlowButton } from "../../ui/glow/GlowButton";
import { icons } from "../../ui/icons";
import { useArrivalAnnounced } from "../../ui/use-announced";
import type { StagedMail } from "../assistant-client";
import { Note } from "./Note";
import { type StagedMessage, sendMail, useProgress } from "./staged";

interface MailButtonProps {
  staged: StagedMessage;
  mail: StagedMail;
  isBusy: boolean;
}

/** Sends the mail of a message, or says that it was sent. */
export function MailButton({ staged, mail, isBusy }: MailButtonProps) {
  // Kept by message outside this component, so a row that comes back while the mail is on its way
  // is still disabled.
  const isSending = useProgress("mail", staged) === "running";
  const outcome = mail.status === "sent" ? "Email sent" : "";
  // Stands before the early returns, so the hook runs on each render; "" means no news.
  useArrivalAnnounced(outcome);
  if (outcome) return <Note text={outcome} />;
  // Neither sent nor waiting: nothing is offered.
  if (mail.status !== "pending") return null;
  return (
    <GlowButton
      label={`Send to ${mail.to}`}
      aria-label="Send email"
      aria-busy={isSending}
      icon={icons.mail}
      disabled={isBusy || isSending}
      onPress={() => void sendMail(staged)}
      // A long name takes several lines.
      style={{ paddingVertical: 8 }}
    />
  );
}
