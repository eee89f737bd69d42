import { useCallback, useEffect, useState } from "react";
import { includeStartupGrant } from "../../onboarding/startup-steps";
import { checkGrants, requestGrant } from "../../services/grants/grants";
import { useGrantChecks } from "../../services/grants/use-grant-checks";
import { readSettings, writeSetting } from "../../services/shared-store/settings-json";

const SETUP_GRANTS = ["enableIme", "defaultIme", "accessibility"] as const;
type SetupGrant = (typeof SETUP_GRANTS)[number];
type Checked = Record<SetupGrant, boolean>;

const NONE_GRANTED: Checked = { enableIme: false, defaultIme: false, accessibility: false };

/** What the keyboard still needs: nothing, as long as nobody has looked. */
function missingGrants(checked: Checked): SetupGrant[] {
  const keyboardReady = checked.enableIme && checked.defaultIme;
  return SETUP_GRANTS.filter((grant) =>
    includeStartupGrant({
      grant,
      granted: checked[grant],
      accessibilityOn: checked.accessibility,
      keyboardReady,
    }),
  );
}

/** What the keyboard still needs, and the ways to give it or to hear no more of it. */
export function useSetup() {
  const [checked, setChecked] = useState<Checked>();
  // Until that is read, nothing shows: what was dismissed must not flash up.
  const [isDismissed, setDismissed] = useState(true);

  const check = useCallback(async () => {
    const answer = await checkGrants(SETUP_GRANTS);
    setChecked((known = NONE_GRANTED) => ({ ...known, ...answer }));
  }, []);
  useGrantChecks(check);

  useEffect(() => {
    readSettings().then(
      ({ home_setup_dismissed }) => setDismissed(home_setup_dismissed === true),
      () => setDismissed(false),
    );
  }, []);

  return {
    missing: checked && !isDismissed ? missingGrants(checked) : [],
    async enable(grant: SetupGrant) {
      try {
        const granted = await requestGrant(grant);
        setChecked((known) => known && { ...known, [grant]: granted });
        await check();
      } catch {
        // The grant is still missing, and its card still there.
      }
    },
    skip() {
      setDismissed(true);
      writeSetting("home_setup_dismissed", true).catch(() => setDismissed(false));
    },
  };
}
