import { keepTyped } from "../../services/finds/find-deeds";
import { shareCard } from "../../services/finds/share-card";
import { landingFromFind, landingFromPending } from "../../services/finds/share-landing";
import { typedFind } from "../../services/finds/typed-find";
import { failureText } from "../../services/http/failure-text";
import { withWholeAddress } from "../../words/web-address";
import { showLanding } from "../open-requests";
import { type Shell, sessionOf } from "../shell";
import { landingToken } from "./landing-token";

/** Saves a link that the user typed, on a card like that of a shared one. */
export async function saveTypedLink(shell: Shell, typed: string): Promise<void> {
  const session = sessionOf(shell.config.get());
  const text = withWholeAddress(typed);
  if (!text.trim() || !session) return;

  const token = landingToken();
  const pending = { token, find: landingFromPending(typedFind(text).find), error: "" };
  showLanding(shell, pending, false);
  try {
    const find = await keepTyped(session, "typed link", text);
    void shareCard(session, token).arrive(find);
    showLanding(shell, { ...pending, find: landingFromFind(find) }, true);
  } catch (failure) {
    const error = failureText(failure, "Could not save this yet.");
    showLanding(shell, { ...pending, error }, true);
  }
}
