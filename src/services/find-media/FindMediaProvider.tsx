import { createContext, type ReactNode, useContext, useMemo } from "react";

interface FindMedia {
  apiBaseUrl: string;
  /** The device key. */
  token: string;
}

const FindMediaContext = createContext<FindMedia>({ apiBaseUrl: "", token: "" });

export const useFindMedia = () => useContext(FindMediaContext);

/** Lets the pictures below it come from the user's own library on the server. */
export function FindMediaProvider({
  apiBaseUrl,
  token,
  children,
}: FindMedia & { children: ReactNode }) {
  const media = useMemo(() => ({ apiBaseUrl, token }), [apiBaseUrl, token]);
  return <FindMediaContext value={media}>{children}</FindMediaContext>;
}
