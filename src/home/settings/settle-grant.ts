import { onReturn } from "../../platform/app-life/app-return";
import { isAppFocused, onAppFocus } from "../../platform/app-life/app-state";
import { together } from "../../platform/stop";
import { wait } from "../../platform/wait";
import { checkGrant, type GrantKind, requestGrant } from "../../services/grants/grants";

/** The phone opens its pages and dialogs some moments after it was asked to. */
const OPENING_MS = 700;

/**
 * Asks for a grant and waits for the user to come back from wherever that leads. For who has several
 * to ask for: the next page or question would cover this one.
 */
export async function settleGrant(kind: GrantKind): Promise<boolean> {
  if (await requestGrant(kind)) return true;
  await wait(OPENING_MS);
  if (!isAppFocused()) await userIsBack();
  return checkGrant(kind);
}

const userIsBack = () =>
  new Promise<void>((resolve) => {
    const isBack = () => {
      stopListening();
      resolve();
    };
    const stopListening = together([onReturn(isBack), onAppFocus(isBack)]);
  });
