import { useCallback, useState } from "react";
import { checkGrants, type GrantKind } from "../services/grants/grants";
import { useGrantChecks } from "../services/grants/use-grant-checks";

/** Which of these grants the phone gives; nothing until the first check has ended. */
export function useGranted<Kind extends GrantKind>(kinds: readonly Kind[]) {
  const [granted, setGranted] = useState<Partial<Record<Kind, boolean>>>();
  const check = useCallback(async () => {
    const answer = await checkGrants(kinds);
    setGranted((before) => ({ ...before, ...answer }));
  }, [kinds]);
  useGrantChecks(check);
  return { granted, setGranted, check };
}
