import {
  focusManager,
  notifyManager,
  type Query,
  QueryCache,
  QueryClient,
} from "@tanstack/react-query";
import { onAppActive } from "../../platform/app-life/app-state";
import { onLineBack } from "../../platform/app-life/line";
import { isShutOut } from "../http/api-error";
import { markOld } from "./mark-old";
import { pauseAfter } from "./pause-after";

// Redraws with the answer, not a turn of the clock later.
notifyManager.setScheduler((redraw) => void Promise.resolve().then(redraw));

// What is asked every few seconds rests while the app is away.
focusManager.setEventListener(onAppActive);

interface Asked {
  state: Pick<Query["state"], "status" | "isInvalidated" | "errorUpdateCount">;
}

/** How often a question had failed when it was last answered, or asked anew for another reason. */
const failedBefore = new WeakMap<object, number>();
const countAnew = (query: Asked) => void failedBefore.set(query, query.state.errorUpdateCount);

/** Has an answer stay good for so many ms. One from ahead is old: the phone's clock was set back. */
export const goodFor =
  (ms: number) =>
  ({ state }: { state: Pick<Query["state"], "dataUpdatedAt"> }): number => {
    const age = Date.now() - state.dataUpdatedAt;
    return age < 0 ? age : ms;
  };

/** What the server has told, by what was asked: the app's one memory of it, until a sign-out. */
export const serverData = new QueryClient({
  queryCache: new QueryCache({
    onSuccess: (_, query) => countAnew(query),
    onError(failure, query) {
      // What was put out of the user's reach is over; after any other failure the last answer stays.
      if (isShutOut(failure)) query.setState({ data: undefined, dataUpdatedAt: 0 });
    },
  }),
  defaultOptions: {
    queries: {
      retry: false,
      networkMode: "always",
      gcTime: Number.POSITIVE_INFINITY,
      staleTime: goodFor(0),
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
    },
  },
});

/** When to ask again by itself for what has failed, or is known to be old. */
export const untilAnswered = (query: Asked): number | false => {
  const { status, isInvalidated, errorUpdateCount } = query.state;
  if (status !== "error" && !isInvalidated) return false;
  return pauseAfter(errorUpdateCount - (failedBefore.get(query) ?? 0));
};

// Hours can have gone by: whatever was told before is old when the app returns.
focusManager.subscribe((isInFront) => {
  if (!isInFront) return;
  for (const query of serverData.getQueryCache().getAll()) {
    countAnew(query);
    markOld(query);
  }
});

// Once one call gets through, none has to wait for its turn: a page comes right as a whole.
onLineBack(() => {
  const hasFailed = ({ state }: Query) => state.status === "error";
  void serverData.refetchQueries(
    { type: "active", predicate: hasFailed },
    { cancelRefetch: false },
  );
});
