import * as reactNative from "react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { fetchUserConfig, patchUserConfig } from "../configuration/config-client";
import { settingsFromTexts, textsFromSettings } from "../configuration/user-config-record";
import type { Session } from "../http/session";
import { fetchSelfPersona, patchSelfPersona } from "../persona/persona-client";
import { dice, slowNetwork, startServer, walkSeeds } from "../testing";
import { picksOf } from "../writing/persona-picks";
import { catalogFor } from "../writing/writer-catalog";
import { THEMES } from "./keyboard-themes";
import type { Texts } from "./known-choices";

type App = typeof import("./choices") &
  typeof import("./known-choices") &
  typeof import("../http/ended-sessions") &
  typeof import("../configuration/user-config-refresh") &
  typeof import("../writing/writer-list-sync");

/** The app as it starts: nothing is left of what an earlier run had in mind. */
function startApp(): App {
  const app = {};
  jest.isolateModules(() => {
    jest.doMock("react-native", () => reactNative);
    Object.assign(
      app,
      jest.requireActual("./choices"),
      jest.requireActual("./known-choices"),
      jest.requireActual("../http/ended-sessions"),
      jest.requireActual("../configuration/user-config-refresh"),
      jest.requireActual("../writing/writer-list-sync"),
    );
  });
  return app as App;
}

const LISTS = ["rewrite_styles", "humanize_styles"] as const;
const KEYS = ["theme", "haptic_enabled", "suggest_scan_limit", ...LISTS] as const;
type Key = (typeof KEYS)[number];

/** What another phone of the same user does. */
const chooseElsewhere = (session: Session, key: Key, text: string): Promise<unknown> =>
  key === "rewrite_styles" || key === "humanize_styles"
    ? patchSelfPersona(session, { [key]: JSON.parse(text) })
    : patchUserConfig(session, settingsFromTexts({ [key]: text }));

const textOf = (value: unknown) => (Array.isArray(value) ? JSON.stringify(value) : String(value));

/** What the server has, as a phone's store would hold it. */
async function readServer(session: Session): Promise<Texts> {
  const { data } = await fetchUserConfig(session);
  return { ...textsFromSettings(data), ...picksOf(await fetchSelfPersona(session)) };
}

/** Chooses while no call gets through; then the network is back, and the app has ended. */
async function chooseOffline(session: Session, theme: string): Promise<void> {
  const calls = jest.mocked(globalThis.fetch);
  const reach = calls.getMockImplementation();
  calls.mockRejectedValue(new TypeError("Network request failed"));
  const app = startApp();
  await app.keepChoice(session, "theme", theme);
  await app.settleChoices(session);
  if (reach) calls.mockImplementation(reach);
}

test("what no server has heard of is told at the next start, the keyboard's picks too", async () => {
  const { stored } = fakeKeyboardSide({ user_config_version: "1", rewrite_styles: '["warm"]' });
  const { session } = startServer();
  await chooseOffline(session, "forest");
  stored.set("rewrite_styles", '["dry"]');

  const app = startApp();
  await app.refreshUserConfig(session);
  const asked = app.watchChoices();
  await app.syncWriterSuggestionsFromPersona(await fetchSelfPersona(session), session, asked);
  await app.settleChoices(session);
  for (const side of [Object.fromEntries(stored), await readServer(session)]) {
    expect(side).toMatchObject({ theme: "forest", rewrite_styles: '["dry"]' });
  }
});

test("what was chosen just before a sign-out is told, and what couldn't be told before it", async () => {
  const { stored } = fakeKeyboardSide();
  const { session } = startServer();
  await chooseOffline(session, "forest");
  const app = startApp();
  await app.keepChoice(session, "haptic_enabled", "true");
  await app.saveWriterSuggestions("rewrite", ["dry"], session);
  app.endSession(session);
  const told = app.settleChoices(session);
  const before = [...stored];
  await told;
  expect(await readServer(session)).toMatchObject({
    theme: "forest",
    haptic_enabled: "true",
    rewrite_styles: '["dry"]',
  });
  expect([...stored]).toEqual(before);
});

test("what one user couldn't tell isn't told for the next", async () => {
  const { stored } = fakeKeyboardSide();
  const { session, signIn } = startServer();
  await chooseOffline(session, "forest");

  const next = signIn("leo@kiru.example");
  const app = startApp();
  await app.settleChoices(next);
  await app.refreshUserConfig(next);
  expect([stored.get("theme"), (await readServer(next)).theme]).toEqual(["ink", "ink"]);
});

describe("on two phones and a keyboard", () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
  async function until<T>(done: Promise<T>): Promise<T> {
    let isDone = false;
    const end = () => {
      isDone = true;
    };
    done.then(end, end);
    while (!isDone) await pass(50);
    return done;
  }

  /**
   * A slow network, where an app can end in the middle: none of its calls reaches the server from then
   * on, and none is answered. `answered` are the changes that the app knows to have arrived.
   */
  function startNetwork(roll: () => number, now: () => number) {
    const calls = jest.mocked(globalThis.fetch);
    const runs = new WeakMap<object, number>();
    let run = 0;
    const never = new Promise<never>(() => {});

    const reach = calls.getMockImplementation();
    calls.mockImplementation((url, options = {}) =>
      runs.get(options) === run && reach ? reach(url, options) : never,
    );
    const network = slowNetwork(roll);
    const answered: { began: number; at: number; body: Record<string, unknown> }[] = [];
    const reachSlowly = calls.getMockImplementation();
    calls.mockImplementation(async (url, options = {}) => {
      const began = now();
      const isCalm = network.isCalm;
      runs.set(options, run);
      try {
        const reply = await reachSlowly?.(url, options);
        if (!reply) throw new Error("No server was started");
        if (!isCalm && options.method === "PATCH" && runs.get(options) === run) {
          answered.push({ began, at: now(), body: JSON.parse(String(options.body)) });
        }
        return reply;
      } finally {
        if (runs.get(options) !== run) await never;
      }
    });
    return {
      answered,
      endApp() {
        run += 1;
      },
      /** Without a wait, for what others do meanwhile. */
      async atOnce<T>(call: () => Promise<T>): Promise<T> {
        network.isCalm = true;
        const reply = await until(call());
        network.isCalm = false;
        return reply;
      },
      calmDown() {
        network.isCalm = true;
      },
    };
  }

  test.each(walkSeeds())("walk %i ends with the last choice everywhere", async (seed) => {
    const roll = dice(seed);
    const among = <T>(values: readonly T[]) => values[Math.floor(roll() * values.length)] as T;
    let moment = 0;
    const now = () => ++moment;

    const { signIn } = startServer();
    const { stored } = fakeKeyboardSide();
    const { answered, endApp, atOnce, calmDown } = startNetwork(roll, now);
    const accounts = ["asha@kiru.example", "leo@kiru.example"] as const;
    const elsewhere = { [accounts[0]]: signIn(accounts[0]), [accounts[1]]: signIn(accounts[1]) };
    let account: (typeof accounts)[number] = accounts[0];
    let session = signIn(account);
    let app = startApp();

    interface Made {
      account: string;
      key: Key;
      text: string;
      isHere: boolean;
      at: number;
    }
    const made: Made[] = [];
    const make = (key: Key, text: string, isHere: boolean, whose = account) =>
      made.push({ account: whose, key, text, isHere, at: now() });
    const wasTold = ({ key, text, at }: Made, before = Number.POSITIVE_INFINITY) =>
      answered.some(
        ({ began, at: answeredAt, body }) =>
          began > at && answeredAt < before && textOf(body[key]) === text,
      );
    /** The last choice; where this phone couldn't tell its own before another one chose, either of them. */
    const mayStand = (whose: string, key: Key): string[] => {
      const choices = made.filter((one) => one.account === whose && one.key === key);
      const last = choices.at(-1);
      const here = choices.filter(({ isHere }) => isHere).at(-1);
      if (!last) return [];
      return last.isHere || !here || wasTold(here, last.at) ? [last.text] : [last.text, here.text];
    };

    const picked = new Set<string>();
    function pick(key: Key): string {
      if (key === "theme") return among(THEMES).id;
      if (key === "haptic_enabled") return String(roll() < 0.5);
      if (key === "suggest_scan_limit") return String(1 + Math.floor(roll() * 20));
      const catalog = catalogFor(key === "rewrite_styles" ? "rewrite" : "humanize");
      const text = JSON.stringify([...catalog].sort(() => roll() - 0.5).slice(0, 4));
      // A list that comes back as it was can't be told from one that was left alone.
      if (picked.has(text)) return pick(key);
      picked.add(text);
      return text;
    }

    async function begin(run = app, own = session) {
      const asked = run.watchChoices();
      const persona = await fetchSelfPersona(own).catch(() => null);
      if (persona) await run.syncWriterSuggestionsFromPersona(persona, own, asked);
      void run.settleChoices(own);
      await run.refreshUserConfig(own);
    }
    function restart() {
      endApp();
      app = startApp();
      return begin();
    }
    async function changeUser() {
      // Who signs out has come back to the app, which hears the keyboard then.
      void app.settleChoices(session);
      await pass(50);
      app.endSession(session);
      for (const forgotten of ["translate_languages", ...LISTS]) stored.set(forgotten, "");
      for (const forgotten of ["user_config_version", "app_choices_json"]) stored.delete(forgotten);
      await until(app.settleChoices(session));
      const left = await atOnce(() => readServer(elsewhere[account]));
      for (const key of KEYS) {
        const last = made.filter((one) => one.account === account && one.key === key).at(-1);
        // What can't be told by then is given up.
        if (last?.isHere && !wasTold(last)) make(key, left[key] ?? "", false);
      }
      account = account === accounts[0] ? accounts[1] : accounts[0];
      session = signIn(account);
      await until(begin());
    }

    await until(begin());
    for (let step = 0; step < 25; step += 1) {
      const key = among(KEYS);
      const text = pick(key);
      const what = roll();
      if (what < 0.3) {
        make(key, text, true);
        void app.keepChoice(session, key, text);
      } else if (what < 0.5) {
        const whose = roll() < 0.8 ? account : among(accounts);
        await atOnce(() => chooseElsewhere(elsewhere[whose], key, text));
        make(key, text, false, whose);
      } else if (what < 0.65) {
        const list = among(LISTS);
        make(list, pick(list), true);
        stored.set(list, made.at(-1)?.text ?? "");
      } else if (what < 0.75) void app.settleChoices(session);
      else if (what < 0.82) void app.refreshUserConfig(session);
      else if (what < 0.93) void restart();
      else await changeUser();
      await pass(roll() < 0.35 ? 0 : roll() * 4000);
    }

    await pass(60_000);
    calmDown();
    await until(restart());
    await pass(1000);
    for (const whose of accounts) {
      const server = await until(readServer(elsewhere[whose]));
      for (const key of KEYS) {
        const may = mayStand(whose, key);
        if (may.length > 0)
          expect([key, may]).toEqual([key, expect.arrayContaining([server[key]])]);
        if (whose === account) expect([key, stored.get(key) ?? ""]).toEqual([key, server[key]]);
      }
    }
  });
});
