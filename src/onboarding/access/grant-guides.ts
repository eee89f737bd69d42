import type { GrantKind } from "../../services/grants/grants";

/** How to turn the keyboard on, or else how to pick it. */
export const keyboardGuideCopy = (kind: GrantKind) =>
  kind === "enableIme"
    ? {
        description:
          "Optional, same as the mic. Turn on KIRU ZOLT in your keyboards when you want it where you type.",
        demoText: "In on-screen keyboards, turn on KIRU ZOLT.",
      }
    : {
        description:
          "Optional, same as the mic. Pick KIRU ZOLT when you want it as the keyboard you type with.",
        demoText: "Pick KIRU ZOLT in the keyboard list.",
      };

/** Only the guide to full access needs its step's leave to be skipped. */
export const grantGuideIsSkippable = (kind: GrantKind, skippable?: boolean) =>
  kind !== "fullAccess" || skippable === true;
