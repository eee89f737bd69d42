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
