import { useState } from "react";
import { createQueue } from "../../../platform/queue";
import { useSteady } from "../../../platform/steady";
import { failureText } from "../../../services/http/failure-text";
import { oneLift } from "../../core/lifts";
import type { Check } from "./check-reports";

interface Reports {
  onCheck: (check: Check) => Promise<unknown>;
  onRep: () => Promise<unknown>;
}

/**
 * Tells the server of a body game. `error` is why the last rep wasn't saved, or the last check: each stays
 * until one of its kind gets through. The phone's count never waits.
 */
export function useGameReports(fightType: string, { onCheck, onRep }: Reports) {
  const [repError, setRepError] = useState("");
  const [checkError, setCheckError] = useState("");
  const latest = useSteady({ onCheck, onRep });
  const [inTurn] = useState(createQueue);

  const report = async (
    send: () => Promise<unknown>,
    tell: (error: string) => void,
    failed: string,
  ): Promise<boolean> => {
    try {
      await send();
      tell("");
      return true;
    } catch (failure) {
      tell(failureText(failure, failed));
      return false;
    }
  };

  return {
    error: repError || checkError,
    sendCheck: (check: Check) =>
      report(() => latest.onCheck(check), setCheckError, "Could not update the check"),
    sendRep() {
      const failed = `Could not count that ${oneLift(fightType)}`;
      void inTurn(() => report(latest.onRep, setRepError, failed));
    },
  };
}
