import { useEffect, useEffectEvent, useRef, useState } from "react";
import { failureText } from "../../services/http/failure-text";
import { type ContactThread, fetchThreads } from "../../services/writing/threads-client";

type Page = "first" | "refreshed" | "next";

export type CapturedChats = ReturnType<typeof useCapturedChats>;

/** The captured chats, page by page. A chat that was changed elsewhere takes its own place again. */
export function useCapturedChats(
  apiBaseUrl: string,
  deviceKey: string,
  revised?: ContactThread | null,
) {
  const [threads, setThreads] = useState<ContactThread[]>([]);
  const [cursor, setCursor] = useState<string | null>(null);
  const [awaited, setAwaited] = useState<Page | null>("first");
  const [error, setError] = useState("");
  const newestCall = useRef(0);

  const load = async (page: Page) => {
    const isNext = page === "next";
    newestCall.current += 1;
    const call = newestCall.current;
    setAwaited(page);
    if (!isNext) setError("");

    // An answer that comes after a newer call belongs to a list that is gone.
    const ifNewest = (use: () => void) => call === newestCall.current && use();
    await fetchThreads(apiBaseUrl, deviceKey, isNext ? cursor : null).then(
      ({ items, next_cursor }) =>
        ifNewest(() => {
          setThreads((shown) => (isNext ? [...shown, ...items] : items));
          setCursor(next_cursor);
        }),
      (failure) => {
        const words = isNext ? "Could not load more" : "Could not load messages";
        ifNewest(() => setError(failureText(failure, words)));
      },
    );
    ifNewest(() => setAwaited(null));
  };

  const loadFirst = useEffectEvent(() => load("first"));
  useEffect(() => void loadFirst(), []);

  useEffect(() => {
    if (!revised) return;
    setThreads((shown) => shown.map((thread) => (thread.id === revised.id ? revised : thread)));
  }, [revised]);

  const isFirstLoad = awaited === "first" && threads.length === 0;
  return {
    threads,
    error,
    isFirstLoad,
    isRefreshing: awaited === "refreshed",
    isLoadingMore: awaited === "next",
    hasMore: cursor !== null,
    reload: () => load("first"),
    // With nothing to see yet, the wheel stays.
    refresh: () => load(isFirstLoad ? "first" : "refreshed"),
    loadMore: () => {
      if (!awaited) void load("next");
    },
  };
}
