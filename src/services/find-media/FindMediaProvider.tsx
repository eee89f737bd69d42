import { createContext, type ReactNode, useContext, useMemo } from "react";
import { anybodyAt, type Session } from "../http/session";

const FindMediaContext = createContext<Session>(anybodyAt(""));

export const useFindMedia = () => useContext(FindMediaContext);

/** Lets the pictures below it come from the user's own library on the server. */
export function FindMediaProvider({
  apiBaseUrl,
  deviceKey,
  children,
}: Session & { children: ReactNode }) {
  const session = useMemo(() => ({ apiBaseUrl, deviceKey }), [apiBaseUrl, deviceKey]);
  return <FindMediaContext value={session}>{children}</FindMediaContext>;
}
