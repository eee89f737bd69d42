/*
 * Draws four chips from one connections object and keeps no state of its own: labels follow the
 * values there, and presses go back to its functions. While a value is undefined its chip is
 * dimmed and marked busy for a screen reader, yet it can still be pressed, as disabled doesn't
 * depend on that value.
 */
import { StyleSheet } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { icons } from "../../ui/icons";
import { budgetChipLabel, spokenBudget } from "./budget-label";
import type { Connections } from "./use-connections";

interface ConnectionChipsProps {
  connections: Connections;
  /**
   * Shuts the texts, budget and calendar chips; the mail chip waits only for isOpeningMail.
   */
  isBusy: boolean;
}

/** The chips that connect texts, the calendar and mail, and set the budget. They join a row of chips. */
export function ConnectionChips({ connections, isBusy }: ConnectionChipsProps) {
  // A budget that is being saved is listed in working too, but that shuts the Save button of its
  // row, not the chip here.
  const { areTextsOn, isCalendarOn, isGmailOn, gmailEmail, budget, working } = connections;
  return (
    <>
      <GlowButton
        {...awaited(areTextsOn)}
        label={areTextsOn ? "Texts on" : "Texts"}
        icon={icons.page}
        disabled={isBusy || working.includes("texts")}
        onPress={connections.toggleTexts}
      />
      <GlowButton
        {...awaited(budget)}
        label={budgetChipLabel(budget)}
        aria-label={spokenBudget(budget)}
        aria-expanded={connections.typedBudget !== null}
        icon={icons.coin}
        disabled={isBusy}
        onPress={connections.toggleBudget}
      />
      <GlowButton
        {...awaited(isCalendarOn)}
        label={isCalendarOn ? "Calendar on" : "Calendar"}
        icon={icons.calendar}
        disabled={isBusy || working.includes("calendar")}
        onPress={connections.toggleCalendar}
      />
      <GlowButton
        {...awaited(isGmailOn)}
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

/** How a chip looks while nobody knows whether it is on. */
const awaited = (known: unknown) =>
  known === undefined && { "aria-busy": true, style: styles.awaited };

const styles = StyleSheet.create({ awaited: { opacity: 0.5 } });
