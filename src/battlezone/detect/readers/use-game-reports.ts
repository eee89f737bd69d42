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

/** Tells the server of a body game; `error` is what went wrong last. The phone's count never waits. */
export function useGameReports(fightType: string, { onCheck, onRep }: Reports) {
  const [error, setError] = useState("");
  const latest = useSteady({ onCheck, onRep });
  const [inTurn] = useState(createQueue);

  const report = async (send: () => Promise<unknown>, failed: string): Promise<boolean> => {
    try {
      await send();
      setError("");
      return true;
    } catch (failure) {
      setError(failureText(failure, failed));
      return false;
    }
  };

  return {
    error,
    sendCheck: (check: Check) => report(() => latest.onCheck(check), "Could not update the check"),
    sendRep() {
      void inTurn(() => report(latest.onRep, `Could not count that ${oneLift(fightType)}`));
    },
  };
}
