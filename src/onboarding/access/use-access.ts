import { useCallback } from "react";
import { checkGrants, type GrantKind, requestGrant } from "../../services/grants/grants";
import { useGrantChecks } from "../../services/grants/use-grant-checks";
import { useSaves } from "../../services/use-saves";

/** Nothing tells the app when the keyboard notes down that it has full access. */
const FULL_ACCESS_CHECK_MS = 1500;

type Granted = Partial<Record<GrantKind, boolean>>;

/** Keeps watch over some grants, and asks the user for one. */
export function useAccess(
  grants: readonly GrantKind[],
  onStatesChange: (granted: Granted) => void,
) {
  const { saving, save } = useSaves();

  const check = useCallback(() => {
    void checkGrants(grants).then(onStatesChange);
  }, [grants, onStatesChange]);
  useGrantChecks(check, grants.includes("fullAccess") ? FULL_ACCESS_CHECK_MS : undefined);

  // What can't be asked for stays as it was.
  const ask = (grant: GrantKind) =>
    save(grant, "", async () => {
      onStatesChange({ [grant]: await requestGrant(grant) });
      check();
    });

  return { asked: saving, check, ask };
}
