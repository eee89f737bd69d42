import { useEffect, useState } from "react";
import { includeStartupGrant } from "../../onboarding/startup-steps";
import { requestGrant } from "../../services/grants/grants";
import { readSettings, writeSetting } from "../../services/shared-store/settings-json";
import { useGranted } from "../use-granted";

const SETUP_GRANTS = ["enableIme", "defaultIme", "accessibility"] as const;
type SetupGrant = (typeof SETUP_GRANTS)[number];

function missingGrants(granted: Partial<Record<SetupGrant, boolean>>): SetupGrant[] {
  const { enableIme = false, defaultIme = false, accessibility = false } = granted;
  return SETUP_GRANTS.filter((grant) =>
    includeStartupGrant({
      grant,
      granted: granted[grant] === true,
      accessibilityOn: accessibility,
      keyboardReady: enableIme && defaultIme,
    }),
  );
}

/** What the keyboard still needs, and the ways to give it or to hear no more of it. */
export function useSetup() {
  const { granted, setGranted, check } = useGranted(SETUP_GRANTS);
  // Until that is read, nothing shows: what was dismissed must not flash up.
  const [isDismissed, setDismissed] = useState(true);

  useEffect(() => {
    readSettings().then(
      ({ home_setup_dismissed }) => setDismissed(home_setup_dismissed === true),
      () => setDismissed(false),
    );
  }, []);

  return {
    missing: granted && !isDismissed ? missingGrants(granted) : [],
    async enable(grant: SetupGrant) {
      try {
        const isOn = await requestGrant(grant);
        setGranted((before) => ({ ...before, [grant]: isOn }));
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
