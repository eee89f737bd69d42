import { useEffect, useState } from "react";
import { type ContactThread, fetchThreads } from "../../services/writing/threads-client";

/** The first page of the captured chats, loaded anew whenever the token changes. */
export function useLatestChats(apiBaseUrl: string, deviceKey: string, reloadToken: number) {
  const [threads, setThreads] = useState<ContactThread[]>([]);
  const [isLoading, setLoading] = useState(true);
  const [error, setError] = useState("");

  // biome-ignore lint/correctness/useExhaustiveDependencies: the token asks for another load.
  useEffect(() => {
    const isSignedIn = apiBaseUrl !== "" && deviceKey !== "";
    setLoading(isSignedIn);
    if (!isSignedIn) {
      setThreads([]);
      return;
    }
    let isLatest = true;
    fetchThreads(apiBaseUrl, deviceKey)
      .then(({ items }) => {
        if (!isLatest) return;
        setThreads(items);
        setError("");
      })
      .catch(() => isLatest && setError("Could not load operations"))
      .finally(() => isLatest && setLoading(false));
    return () => {
      isLatest = false;
    };
  }, [apiBaseUrl, deviceKey, reloadToken]);

  return { threads, isLoading, error };
}
