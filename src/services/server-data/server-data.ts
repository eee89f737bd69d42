import { focusManager, notifyManager, QueryClient } from "@tanstack/react-query";
import { onAppActive } from "../../platform/app-life/app-state";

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

/** Lists that several screens show, or that others change. */
type Topic = "captured chats" | "home" | "library" | "notices" | "room chats" | "rooms";

/**
 * Under which an answer is kept: the account, then the topic, then whatever tells it from the
 * topic's others. Nothing that one account has loaded shows for the next.
 */
export type ServerKey = readonly [deviceKey: string, topic: string, ...details: string[]];

/** Answers under these topics are old: those on screen load at once, others when they show again. */
const markChanged =
  (...topics: Topic[]) =>
  (deviceKey = ""): void => {
    void serverData.invalidateQueries({
      predicate: ({ queryKey: [account, topic] }) =>
        (deviceKey === "" || account === deviceKey) && topics.some((changed) => changed === topic),
    });
  };

/** Finds or shelves have changed on the server: for this account, or for any. */
export const markLibraryChanged = markChanged("library", "home");

/** A room was made, joined or left, or has something new. */
export const markRoomsChanged = markChanged("library", "home", "rooms", "room chats", "notices");
