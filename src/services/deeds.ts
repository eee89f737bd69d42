import { ApiError } from "./http/api-error";

/** What must not be done twice on the server: a line said, a fight booked, volts spent. */
interface Deed<News, Answer> {
  /** How things stand before it, unless they are to be looked at first. */
  before?: News;
  /** Looks how things stand; once the deed is in doubt, by how they stood before it. */
  look: (before?: News) => Promise<News>;
  send: () => Promise<Answer>;
  /** What has come of it, by how things stand now; null for nothing. */
  find: (now: News, before: News) => Answer | null;
  /** Hears of it once, whatever has told of it: the answer, a look, or news that came by itself. */
  onDone?: (answer: Answer) => void;
}

/** A deed without an answer: the server may have heard of it, or may hear of it yet. */
interface Doubt<News, Answer> {
  look: () => Promise<News>;
  find: (now: News) => Answer | null;
  onDone?: (answer: Answer) => void;
}

/**
 * Deeds of one kind, each at its place. An answer can be lost after the server has acted: then it is
 * looked up whether it has, at once and, for as long as nobody knows, before the next deed at that place.
 */
export function createDeeds<News, Answer = News>() {
  // They outlive the screens: who comes back and tries again must not do it twice either.
  const underWay = new Map<string, Promise<void>>();
  const doubts = new Map<string, Doubt<News, Answer>>();

  return (...place: readonly [deviceKey: string, ...place: string[]]) => {
    const name = JSON.stringify(place);

    /** Takes news that came by itself: it may tell of a deed in doubt. */
    function hear(news: News): void {
      const doubt = doubts.get(name);
      const answer = doubt?.find(news) ?? null;
      if (!doubt || answer === null) return;
      doubts.delete(name);
      doubt.onDone?.(answer);
    }

    /** Looks what has become of a deed in doubt, if there is one. Fails while that can't be known. */
    async function settle(): Promise<void> {
      const doubt = doubts.get(name);
      if (doubt) hear(await doubt.look());
    }

    async function attempt({ look, send, find, onDone, ...deed }: Deed<News, Answer>) {
      if (doubts.has(name)) {
        await settle();
        // It was done the last time.
        if (!doubts.has(name)) return;
      }
      const before = deed.before ?? (await look());
      let answer: Answer;
      try {
        answer = await send();
      } catch (failure) {
        if (isRefusal(failure)) throw failure;
        doubts.set(name, { look: () => look(before), find: (now) => find(now, before), onDone });
        await settle().catch(() => {});
        if (doubts.has(name)) throw failure;
        return;
      }
      doubts.delete(name);
      onDone?.(answer);
    }

    return {
      hear,
      settle,
      /**
       * Does it, unless it is under way or turns out to be done. Fails when it isn't done, and when that
       * can't be known.
       */
      once(deed: Deed<News, Answer>): Promise<void> {
        const running = underWay.get(name) ?? attempt(deed).finally(() => underWay.delete(name));
        underWay.set(name, running);
        return running;
      },
    };
  };
}

/** Whether the server has said no, rather than nothing or something that can't be read. */
const isRefusal = (failure: unknown) =>
  failure instanceof ApiError && failure.status >= 400 && failure.status < 500;
