import { GlowButton } from "../../ui/glow/GlowButton";
import { icons } from "../../ui/icons";
import { budgetChipLabel, spokenBudget } from "./budget-label";
import type { Connections } from "./use-connections";

interface ConnectionChipsProps {
  connections: Connections;
  isBusy: boolean;
}

/** The chips that connect texts, the calendar and mail, and set the budget. They join a row of chips. */
export function ConnectionChips({ connections, isBusy }: ConnectionChipsProps) {
  const { areTextsOn, isCalendarOn, isGmailOn, gmailEmail, budget, working } = connections;
  return (
    <>
      <GlowButton
        label={areTextsOn ? "Texts on" : "Texts"}
        icon={icons.page}
        disabled={isBusy || working.includes("texts")}
        onPress={connections.toggleTexts}
      />
      <GlowButton
        label={budgetChipLabel(budget)}
        aria-label={spokenBudget(budget)}
        aria-expanded={connections.typedBudget !== null}
        icon={icons.coin}
        disabled={isBusy}
        onPress={connections.toggleBudget}
      />
      <GlowButton
        label={isCalendarOn ? "Calendar on" : "Calendar"}
        icon={icons.calendar}
        disabled={isBusy || working.includes("calendar")}
        onPress={connections.toggleCalendar}
      />
      <GlowButton
        label={isGmailOn ? "Gmail on" : "Gmail"}
        aria-label={
          isGmailOn ? ["Gmail on", gmailEmail].filter(Boolean).join(", ") : "Connect Gmail"
        }
        icon={icons.mail}
        disabled={connections.isOpeningMail}
        onPress={connections.connectGmail}
      />
    </>
  );
}
