import { focusManager, notifyManager, QueryClient } from "@tanstack/react-query";
import { onAppActive } from "../../platform/app-life/app-state";
import { changes } from "./changes";

// Redraws with the answer, not a turn of the clock later.
notifyManager.setScheduler((redraw) => void Promise.resolve().then(redraw));

// What is asked every few seconds rests while the app is away.
focusManager.setEventListener(onAppActive);

const defaults = { retry: false, networkMode: "always", gcTime: Number.POSITIVE_INFINITY } as const;

/** What the server has told, by what was asked: the app's one memory of it, until a sign-out. */
export const serverData = new QueryClient({
  defaultOptions: {
    queries: { ...defaults, refetchOnWindowFocus: false, refetchOnReconnect: false },
    mutations: defaults,
  },
});

// Lets a query ask again whenever the app returns.
serverData.mount();

changes.subscribe((change) => change(serverData));
