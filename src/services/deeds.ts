import { isRefusal } from "./http/api-error";

/** What must not be done twice on the server: a line said, a fight booked, volts spent. */
interface Deed<News, Answer> {
  /** Tells it from others at its place. */
  what?: string;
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
  /** What has come of it; null as long as it is in doubt. */
  answer: Answer | null;
}

/**
 * Deeds of one kind, by their places. An answer can be lost after the server has acted: then it is looked
 * up whether it has, at once and, for as long as nobody knows, before the same is tried again.
 */
export function createDeeds<News, Answer = News>() {
  // They outlive the screens: who comes back and tries again must not do it twice either.
  const places = new Map<string, ReturnType<typeof createPlace<News, Answer>>>();
  return (...place: readonly [deviceKey: string, ...place: string[]]) => {
    const name = JSON.stringify(place);
    const deeds = places.get(name) ?? createPlace<News, Answer>();
    places.set(name, deeds);
    return deeds;
  };
}

function createPlace<News, Answer>() {
  const underWay = new Map<string, Promise<Answer>>();
  const doubts = new Map<string, Doubt<News, Answer>>();

  /** Takes news that came by itself: it may tell of what is in doubt. */
  function hear(news: News): void {
    for (const [what, doubt] of [...doubts]) {
      doubt.answer = doubt.find(news);
      if (doubt.answer === null) continue;
      doubts.delete(what);
      doubt.onDone?.(doubt.answer);
    }
  }

  /** Looks what has come of something in doubt; null for nothing. Fails while that can't be known. */
  async function lookUp(what: string): Promise<Answer | null> {
    const doubt = doubts.get(what);
    if (!doubt) return null;
    hear(await doubt.look());
    return doubt.answer;
  }

  async function attempt({ what = "", look, send, find, onDone, ...deed }: Deed<News, Answer>) {
    const earlier = await lookUp(what);
    if (earlier !== null) return earlier;
    const before = deed.before ?? (await look());
    // News of this one must not be taken for the last one's.
    doubts.delete(what);
    try {
      const answer = await send();
      onDone?.(answer);
      return answer;
    } catch (failure) {
      if (isRefusal(failure)) throw failure;
      doubts.set(what, {
        look: () => look(before),
        find: (now) => find(now, before),
        onDone,
        answer: null,
      });
      const answer = await lookUp(what).catch(() => null);
      if (answer === null) throw failure;
      return answer;
    }
  }

  return {
    hear,
    /** Settles once nothing is under way any more. */
    rest: () => Promise.allSettled([...underWay.values()]),
    /** Looks up all that is in doubt. Fails while that can't be known. */
    async settle(): Promise<void> {
      for (const what of [...doubts.keys()]) await lookUp(what);
    },
    /**
     * Does it, unless it is under way or turns out to be done. Fails when it isn't done, and when that
     * can't be known.
     */
    once(deed: Deed<News, Answer>): Promise<Answer> {
      const { what = "" } = deed;
      const running = underWay.get(what) ?? attempt(deed).finally(() => underWay.delete(what));
      underWay.set(what, running);
      return running;
    },
  };
}
