import type { LocalServer } from "../../server/controls.types";
import type { Session } from "./http/session";

// Loaded without its types: it is written for Node, whose names the app must not know.
const { createServer } = jest.requireActual<{ createServer(): LocalServer }>("../../server/app");

/** The local server in place of the network, with a device signed in to one of its accounts. */
export function startServer(email = "asha@kiru.example") {
  const server = createServer();
  jest
    .spyOn(globalThis, "fetch")
    .mockImplementation((url, options) => server.fetch(new Request(url, options)));
  const signIn = (who: string): Session => ({
    apiBaseUrl: "https://kiru.example",
    deviceKey: server.controls.signIn(who),
  });
  return { session: signIn(email), signIn, controls: server.controls };
}

/**
 * The server's clock is its own, and goes on while a busy machine draws: from now on each call sets it by
 * the test's.
 */
export function keepServerInTime({ setTime }: LocalServer["controls"]): void {
  const calls = jest.mocked(globalThis.fetch);
  const reachServer = calls.getMockImplementation();
  if (!reachServer) throw new Error("No server was started");
  calls.mockImplementation((...call) => {
    setTime(Date.now());
    return reachServer(...call);
  });
}

/** Keeps calls to the server on their way; the answer lets them go on. */
export function holdCalls(method: string, path: string): () => void {
  const calls = jest.mocked(globalThis.fetch);
  const reachServer = calls.getMockImplementation();
  if (!reachServer) throw new Error("No server was started");
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  calls.mockImplementation(async (url, options) => {
    if (options?.method === method && String(url).endsWith(path)) await held;
    return reachServer(url, options);
  });
  return letGo;
}
