import type { LocalServer } from "../../server/controls.types";
import { wait } from "../platform/wait";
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

type Call = typeof globalThis.fetch;

/** Has calls go another way to the server than so far. */
function reroute(wayTo: (reachServer: Call) => Call): void {
  const calls = jest.mocked(globalThis.fetch);
  const reachServer = calls.getMockImplementation();
  if (!reachServer) throw new Error("No server was started");
  calls.mockImplementation(wayTo(reachServer));
}

/**
 * The server's clock is its own, and goes on while a busy machine draws: from now on each call sets it by
 * the test's.
 */
export function keepServerInTime({ setTime }: LocalServer["controls"]): void {
  reroute((reachServer) => (...call) => {
    setTime(Date.now());
    return reachServer(...call);
  });
}

/** Keeps calls to the server on their way, or those alone that tell something; the answer lets them go on. */
export function holdCalls(method: string, path: string, told = ""): () => void {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  reroute((reachServer) => async (url, options) => {
    const isMeant = options?.method === method && String(url).endsWith(path);
    if (isMeant && String(options.body).includes(told)) await held;
    return reachServer(url, options);
  });
  return letGo;
}

/** The server hears the next such call, and its answer gets lost. */
export function loseAnswer(method: string, path: string): void {
  let isLost = false;
  reroute((reachServer) => async (url, options) => {
    const answer = await reachServer(url, options);
    if (isLost || options?.method !== method || !String(url).endsWith(path)) return answer;
    isLost = true;
    throw new TypeError("Network request failed");
  });
}

// Tests run on Node, whose other names the app must not know.
declare const process: { env: { WALKS?: string } };

/**
 * The seeds of a random walk: a dozen unless said, or those that `WALKS` names. `WALKS=1-2000` takes long,
 * and finds what a dozen don't.
 */
export function walkSeeds(usual = 12): number[] {
  const [first = 1, last = usual] = (process.env.WALKS ?? "").match(/\d+/g)?.map(Number) ?? [];
  return Array.from({ length: last - first + 1 }, (_, step) => first + step);
}

/** Numbers from 0 to 1, the same for the same seed. */
export function dice(seed: number): () => number {
  let state = seed * 0x9e3779b9;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/**
 * From now on calls take up to 3 s each way; some never reach the server, and some answers never come
 * back. `arrived` are the calls that the server has heard, answered or not; `onWay` counts those that the
 * app still waits for.
 */
export function slowNetwork(roll: () => number) {
  const network = {
    isCalm: false,
    onWay: 0,
    arrived: [] as { method: string; url: string; body: string }[],
  };
  reroute((reachServer) => async (url, options) => {
    network.onWay += 1;
    try {
      const [there, back, fate] = network.isCalm
        ? [1, 1, 1]
        : [roll() * 3000, roll() * 3000, roll()];
      await wait(there);
      if (fate < 0.12) throw new TypeError("Network request failed");
      const answer = await reachServer(url, options);
      const { method = "GET", body } = options ?? {};
      network.arrived.push({ method, url: String(url), body: String(body ?? "") });
      await wait(back);
      if (fate < 0.2) throw new TypeError("Network request failed");
      return answer;
    } finally {
      network.onWay -= 1;
    }
  });
  return network;
}
