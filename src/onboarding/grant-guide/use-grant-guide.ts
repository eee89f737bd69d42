import { useCallback, useEffect, useEffectEvent, useState } from "react";
import {
  checkGrant,
  enableChatCapture,
  type GrantKind,
  requestGrant,
} from "../../services/grants/grants";
import { useGrantChecks } from "../../services/grants/use-grant-checks";

const CHECK_MS = 500;
/** Leaves time to see the page before the phone's picker covers it. */
const PICKER_DELAY_MS = 350;

/** The guide to accessibility has shown the disclosure itself, so it doesn't ask for consent again. */
const ask = (grant: GrantKind) =>
  grant === "accessibility" ? enableChatCapture() : requestGrant(grant);

/**
 * Watches a grant and asks for it. `onGranted` hears at most once that the grant is off and at most
 * once that it is on, and nothing after that.
 */
export function useGrantGuide(grant: GrantKind, onGranted: (granted: boolean) => void) {
  const [granted, setGranted] = useState<boolean | null>(null);
  const [isOpening, setOpening] = useState(false);

  const tell = useEffectEvent(onGranted);
  useEffect(() => {
    if (granted !== null) tell(granted);
  }, [granted]);

  const hear = useCallback(async (answer: Promise<boolean>) => {
    const isOn = await answer.catch(() => null);
    // Once on, the grant counts as given.
    if (isOn !== null) setGranted((known) => known || isOn);
  }, []);

  const check = useCallback(() => void hear(checkGrant(grant)), [grant, hear]);
  useGrantChecks(check, CHECK_MS);

  const open = useCallback(async () => {
    setOpening(true);
    await hear(ask(grant));
    setOpening(false);
  }, [grant, hear]);

  useEffect(() => {
    if (grant !== "defaultIme") return;
    const timer = setTimeout(open, PICKER_DELAY_MS);
    return () => clearTimeout(timer);
  }, [grant, open]);

  return { isOpening, check, open };
}
