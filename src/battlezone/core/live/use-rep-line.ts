import { useState } from "react";
import { failureText } from "../../../services/http/failure-text";
import { oneLift } from "../lifts";
import { createRepLine, type RepCalls } from "./rep-line";

/** Brings the reps that the phone counts to a server that had heard of so many. */
export function useRepLine(lift: string, heard: number, calls: Omit<RepCalls, "onFailure">) {
  const [error, setError] = useState("");
  const [line] = useState(() =>
    createRepLine(heard, {
      ...calls,
      onFailure: (failure) =>
        setError(failure ? failureText(failure, `Could not count that ${oneLift(lift)}`) : ""),
    }),
  );
  return { ...line, error };
}
