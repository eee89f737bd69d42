import { createQueue } from "../platform/queue";
import { inDoubt } from "./doubts";
import { isRefusal, isShutOut } from "./http/api-error";
import { needKey } from "./http/ended-sessions";
import type { Session } from "./http/session";
import { keptByAccount } from "./kept";

/** What must not be done twice on the server: a line said, a fight booked, volts spent. */
export interface Deed<What, News, Answer> {
  /** All that is sent: whoever changes any of it does something else. */
  what: What;
  /** How things stand before it, as the screen shows them. Else that is asked for beside the deed. */
  before?: () => News | undefined;
  /** Asks how things stand. A record that `before` reads, like a fight, shows the answer as well. */
  look: (before?: News) => Promise<News>;
  /** Goes out at once. Only what nobody may ever do twice waits until `before` is known. */
  send: (what: What, before: Promise<News>) => Promise<Answer>;
  /** What has come of it, by how things stand now; null for nothing. */
  find: (now: News, before: News) => Answer | null;
  /** Hears of it once, whatever has told of it: the answer, a look, or news that came by itself. */
  onDone?: (answer: Answer) => void;
}

/** A deed that has no answer yet, or has lost it: the server may have heard of it. */
interface Doubt<News, Answer>
  extends Pick<Deed<unknown, News, Answer>, "look" | "find" | "onDone"> {
  name: string;
  before: News;
  /** What has come of it; null as long as nobody knows. */
  answer: Answer | null;
}

/**
 * Deeds of one kind, by account and what they are about. When an answer is lost, it is looked up at once whether the
 * server has acted. Should that fail as well, it is looked up before anything else is done about that:
 * later nobody could tell the two apart. They outlive the screens, as whoever comes back tries again.
 */
export const createDeeds = <News, Answer = News>() =>
  keptByAccount((session) => createLine<News, Answer>(session));

function createLine<News, Answer>({ deviceKey }: Session) {
  const inTurn = createQueue();
  const underWay = new Map<string, Promise<Answer>>();
  let doubt: Doubt<News, Answer> | null = null;

  /** Takes news that came by itself: it may tell of what is in doubt. */
  function hear(news: News): void {
    const answer = doubt?.find(news, doubt.before) ?? null;
    if (!doubt || answer === null) return;
    const { onDone } = doubt;
    doubt.answer = answer;
    doubt = null;
    onDone?.(answer);
  }

  /** Looks up what is in doubt, if anything is. Fails while that can't be known. */
  async function settle(): Promise<void> {
    const asked = doubt;
    if (!asked) return;
    try {
      hear(await asked.look(asked.before));
    } catch (failure) {
      // Other news may have told of it meanwhile. Who may not look will never know: nothing waits for that.
      if (asked.answer === null && !isShutOut(failure)) throw failure;
    }
  }

  async function attempt<What>(name: string, deed: Deed<What, News, Answer>): Promise<Answer> {
    const earlier = doubt;
    // The same can mean something else by now: a fight for "now", asked for again a day later.
    if (earlier?.name === name) earlier.find = deed.find;
    await settle();
    if (earlier?.name === name && earlier.answer !== null) return earlier.answer;
    doubt = null;

    const doubtSince = (before: News): Doubt<News, Answer> => {
      doubt = { ...deed, name, before, answer: null };
      return doubt;
    };
    const shown = deed.before?.();
    const asked = shown === undefined ? deed.look() : Promise.resolve(shown);
    // Nobody misses it unless the answer is lost.
    asked.catch(() => {});
    // News can overtake the answer.
    const sent = shown === undefined ? null : doubtSince(shown);
    try {
      const answer = await deed.send(deed.what, asked);
      doubt = null;
      if (!sent || sent.answer === null) deed.onDone?.(answer);
      return answer;
    } catch (failure) {
      if (sent && sent.answer !== null) return sent.answer;
      const before = isRefusal(failure) ? undefined : await asked.catch(() => undefined);
      if (before === undefined) {
        doubt = null;
        throw failure;
      }
      const lost = sent ?? doubtSince(before);
      await settle().catch(() => {});
      if (lost.answer === null) {
        // It stays in doubt: whoever presses the same again is given what has come of it.
        throw inDoubt(
          failure,
          async () => lost.answer !== null || lost.find(await lost.look(before), before) !== null,
        );
      }
      return lost.answer;
    }
  }

  return {
    hear,
    settle,
    /** Waits until nothing is under way there, nor in doubt. */
    rest: () => inTurn(settle),
    /**
     * Does it, unless it is under way or turns out to be done. Fails when it isn't done, and when that
     * can't be known.
     */
    once<What>(deed: Deed<What, News, Answer>): Promise<Answer> {
      const name = JSON.stringify(deed.what);
      const known = underWay.get(name);
      if (known) return known;
      const running = inTurn(() => attempt(name, deed)).finally(() => underWay.delete(name));
      underWay.set(name, running);
      return needKey(deviceKey, running);
    },
  };
}
