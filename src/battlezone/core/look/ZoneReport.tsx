import { useState } from "react";
import { useSave } from "../../../services/use-save";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { GlowField } from "../../../ui/glow/GlowField";
import { ZonePress } from "./ZonePress";
import { ZoneSheet } from "./ZoneSheet";

const REASONS = [
  { id: "harassment", label: "Harassment" },
  { id: "sexual", label: "Sexual content" },
  { id: "violence", label: "Violence" },
  { id: "other", label: "Something else" },
] as const;

const LONGEST_NOTE = 280;

interface ZoneReportProps {
  onSend: (reason: string, note: string) => Promise<unknown>;
}

/** Tells what goes wrong in a live room. What was written stays until its screen goes. */
export function ZoneReport({ onSend }: ZoneReportProps) {
  const [isOpen, setOpen] = useState(false);
  const [isSent, setSent] = useState(false);
  const [reason, setReason] = useState("");
  const [note, setNote] = useState("");
  const { isSaving, error, complain, save } = useSave("Could not send");

  function send() {
    if (reason === "other" && !note.trim()) return complain("Add a line about what happened.");
    return save(
      () => onSend(reason, note.trim()),
      () => {
        setSent(true);
        setOpen(false);
      },
    );
  }

  return (
    <>
      <GlowButton
        tone="plain"
        label={isSent ? "Sent" : "Report"}
        aria-label={isSent ? "Report sent" : "Report this room"}
        onPress={() => {
          complain("");
          setOpen(true);
        }}
      />
      <ZoneSheet
        visible={isOpen}
        title="Report"
        hint="Tell us what is going wrong."
        error={error}
        isBusy={isSaving}
        onClose={() => setOpen(false)}
        footer={
          <ZonePress
            isFilled
            label="Send"
            isBusy={isSaving}
            disabled={reason === ""}
            onPress={send}
          />
        }
      >
        {REASONS.map(({ id, label }) => (
          <GlowButton
            key={id}
            label={label}
            aria-selected={id === reason}
            tone={id === reason ? "bright" : "quiet"}
            onPress={() => {
              setReason(id);
              complain("");
            }}
          />
        ))}
        <GlowField
          multiline
          aria-label="What happened"
          placeholder="What happened"
          maxLength={LONGEST_NOTE}
          value={note}
          onChangeText={(text) => {
            setNote(text);
            complain("");
          }}
        />
      </ZoneSheet>
    </>
  );
}
