import { useMemo } from "react";
import { fetchPurse } from "../../services/account/balance-client";
import { usePulse } from "../../services/account/use-pulse";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { useCapturedChats } from "../../writer/people/captured-chats";
import { useMe } from "../account/use-me";
import { useOwnQuestions } from "../own/use-own-questions";
import { useOwnPersona } from "./own-persona";
import { toneQuestions } from "./tone-answers";
import { EMPTY_WALLET, type WalletBalances } from "./wallet";

/** Everything that the server knows of the user. */
export function useUserData(session: Session) {
  const persona = useOwnPersona(session);
  const wizard = useOwnQuestions(session);
  const me = useMe(session);
  const chats = useCapturedChats(session);
  const purse = useAnswer({
    queryKey: [session.deviceKey, "purse"],
    ask: () => fetchPurse(session),
    failed: "Could not load your volts",
  });
  const pulse = usePulse(session);

  const others = [wizard, me, chats, purse, pulse];
  const questions = useMemo(() => toneQuestions(wizard.answer), [wizard.answer]);
  const balances: WalletBalances = {
    volts: purse.answer?.balance ?? null,
    pulse: pulse.answer?.balance ?? null,
    credits: me.answer?.credits_remaining ?? null,
  };
  // A page that doesn't know how the user sounds stays empty, rather than show half of them.
  const known = persona.answer
    ? {
        account: me.answer?.user ?? null,
        lastActiveAt: chats.items[0]?.last_active_at ?? null,
        balances,
        refilledOn: purse.answer?.refilled_on || null,
      }
    : { account: null, lastActiveAt: null, balances: EMPTY_WALLET, refilledOn: null };

  return {
    ...known,
    questions,
    persona: persona.answer,
    /** There is no persona to show yet, and it is on its way. */
    isPersonaLoading: persona.isFirstLoad,
    error: persona.error,
    isFirstLoad: [persona, ...others].some((load) => load.isFirstLoad),
    /** Asks for all of it anew. */
    reload: () => Promise.all([persona, ...others].map((load) => load.reload())),
  };
}
