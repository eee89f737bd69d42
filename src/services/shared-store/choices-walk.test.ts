import { fakeKeyboardSide } from "../../platform/testing";
import { revokeDeviceKey } from "../account/account-client";
import { fetchUserConfig, patchUserConfig } from "../configuration/config-client";
import { settingsFromTexts, textsFromSettings } from "../configuration/user-config-record";
import type { Session } from "../http/session";
import { fetchSelfPersona, patchSelfPersona } from "../persona/persona-client";
import { dice, slowNetwork, startServer, walkSeeds } from "../testing";
import { picksOf } from "../writing/persona-picks";
import { catalogFor, type WriterSuggestionMode } from "../writing/writer-catalog";
import { resolveWriterSuggestions, toggleWriterSuggestion } from "../writing/writer-lists";
import { THEMES } from "./keyboard-themes";
import { startApp } from "./testing";

const LISTS = { rewrite: "rewrite_styles", humanize: "humanize_styles" } as const;
const MODES = ["rewrite", "humanize"] as const;
const SETTINGS = ["theme", "haptic_enabled", "suggest_scan_limit"] as const;
const USERS = ["asha@kiru.example", "leo@kiru.example"];

type Value = string | boolean;

/** What a setting or an entry of a list may be on the server, by who has pressed what. */
interface Place {
  may: Set<Value>;
  /** What was pressed last on this phone, while it isn't known whether the server has heard of it. */
  waiting?: { value: Value; at: number; before: Set<Value> };
}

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
 * A slow network between this phone and the server, where answers get lost or say nothing. The app can end
 * in the middle: none of its calls reaches the server from then on, and none is answered.
 */
function startNetwork(roll: () => number, now: () => number) {
  const calls = jest.mocked(globalThis.fetch);
  const runs = new WeakMap<object, number>();
  const never = new Promise<never>(() => {});
  let run = 0;
  let personaCalls = 0;
  /** Changes that the app knows to have arrived. */
  const answered: { began: number; body: Record<string, unknown> }[] = [];

  const reach = calls.getMockImplementation();
  calls.mockImplementation((url, options = {}) =>
    runs.get(options) === run && reach ? reach(url, options) : never,
  );
  const network = slowNetwork(roll);
  const reachSlowly = calls.getMockImplementation();
  calls.mockImplementation(async (url, options = {}) => {
    const [began, ownRun, { isCalm }] = [now(), run, network];
    const isPersona = String(url).endsWith("/persona/me") && !isCalm;
    runs.set(options, run);
    if (isPersona) personaCalls += 1;
    try {
      const reply = await reachSlowly?.(url, options);
      if (!reply) throw new Error("No server was started");
      if (isCalm || run !== ownRun) return reply;
      if (options.method === "PATCH") answered.push({ began, body: JSON.parse(`${options.body}`) });
      return roll() < 0.1 ? new Response("{}") : reply;
    } finally {
      if (run !== ownRun) await never;
      if (isPersona) personaCalls -= 1;
    }
  });
  return {
    hasHeard: (name: string, entry: string, { value, at }: { value: Value; at: number }) =>
      answered.some(({ began, body }) => {
        const told = body[name];
        return (
          began > at &&
          told !== undefined &&
          (Array.isArray(told) ? told.includes(entry) === value : String(told) === value)
        );
      }),
    isAskingForPersona: () => personaCalls > 0,
    endApp() {
      run += 1;
      personaCalls = 0;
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

/** What the server has, as a phone's store would hold it. */
async function readServer(session: Session) {
  const { data } = await fetchUserConfig(session);
  return { ...textsFromSettings(data), ...picksOf(await fetchSelfPersona(session)) };
}

test.each(walkSeeds())(
  "walk %i: phones and server differ in nothing but what was pressed",
  async (seed) => {
    const roll = dice(seed);
    const among = <T>(values: readonly T[]) => values[Math.floor(roll() * values.length)] as T;
    let moment = 0;
    const now = () => ++moment;

    const { signIn } = startServer();
    const { stored } = fakeKeyboardSide({ suggest_place: "Hampi" });
    const { hasHeard, isAskingForPersona, endApp, atOnce, calmDown } = startNetwork(roll, now);
    const otherPhones = USERS.map(signIn);
    const otherPhone = (user: number) => otherPhones[user] as Session;

    const places = new Map<string, Place>();
    const nameOf = (user: number, key: string, entry = "") => `${user} ${key} ${entry}`;
    const shownIn = (mode: WriterSuggestionMode, texts: Partial<Record<string, string>>) =>
      resolveWriterSuggestions(mode, texts[LISTS[mode as "rewrite"]] ?? "");
    for (const user of USERS.keys()) {
      const texts = await atOnce(() => readServer(otherPhone(user)));
      for (const key of SETTINGS)
        places.set(nameOf(user, key), { may: new Set([texts[key] ?? ""]) });
      for (const mode of MODES) {
        for (const entry of catalogFor(mode)) {
          const may = new Set([shownIn(mode, texts).includes(entry)]);
          places.set(nameOf(user, LISTS[mode], entry), { may });
        }
      }
    }
    const placeOf = (user: number, key: string, entry = "") =>
      places.get(nameOf(user, key, entry)) as Place;

    let user = 0;
    let session = signIn(USERS[0] as string);
    let app = startApp();

    function pressHere(value: Value, key: string, entry = "") {
      const place = placeOf(user, key, entry);
      place.waiting = { value, at: now(), before: new Set(place.may) };
      place.may = new Set([value]);
    }
    function pressElsewhere(whose: number, value: Value, key: string, entry = "") {
      const place = placeOf(whose, key, entry);
      const { may, waiting } = place;
      place.may = new Set([value]);
      if (waiting && !hasHeard(key, entry, waiting)) place.may.add(waiting.value);
      // The server takes whole lists: what changes between a phone's look and its answer can't be kept.
      if (entry && isAskingForPersona()) for (const value of may) place.may.add(value);
    }
    /** What couldn't be told by then never will be. */
    function giveUp(whose: number, waitingSince: number) {
      for (const [name, place] of places) {
        const [owner, key = "", entry = ""] = name.split(" ");
        const { waiting } = place;
        if (Number(owner) !== whose || !waiting || waiting.at > waitingSince) continue;
        if (!hasHeard(key, entry, waiting))
          for (const value of waiting.before) place.may.add(value);
        place.waiting = undefined;
      }
    }

    const settingOf = (key: (typeof SETTINGS)[number]) => {
      if (key === "theme") return among(THEMES).id;
      return key === "haptic_enabled" ? String(roll() < 0.5) : String(1 + Math.floor(roll() * 20));
    };
    /** Not the first one, so that a list never ends up empty. */
    const entryOf = (mode: WriterSuggestionMode) => among(catalogFor(mode).slice(1));

    async function begin(run = app, own = session) {
      const asked = run.watchChoices();
      const persona = await fetchSelfPersona(own).catch(() => null);
      if (persona) await run.syncWriterSuggestionsFromPersona(persona, own, asked);
      void run.settleChoices(own);
      await run.refreshUserConfig(own);
    }
    let leaving: (() => void)[] = [];
    function restart() {
      endApp();
      for (const end of leaving.splice(0)) end();
      app = startApp();
      return begin();
    }
    async function changeUser() {
      const [left, since] = [session, now()];
      const whose = user;
      app.endSession(left);
      const forgotten = app.forgetSession(left);
      const end = () => giveUp(whose, since);
      leaving.push(end);
      const patience = new Promise<void>((done) => setTimeout(done, 20_000));
      void Promise.race([app.settleChoices(left), patience]).then(async () => {
        await revokeDeviceKey(left).catch(() => {});
        leaving = leaving.filter((other) => other !== end);
        end();
      });
      await until(forgotten);
      user = among([0, 1]);
      session = signIn(USERS[user] as string);
      await until(app.storeSession(session));
      stored.set("suggest_place", "Hampi");
      // Nobody picks anything before the app has looked at the lists for the first time.
      await until(app.settleChoices(session));
      void begin();
    }

    await until(app.storeSession(session));
    await until(begin());
    for (let step = 0; step < 30; step += 1) {
      const what = roll();
      const [key, mode] = [among(SETTINGS), among(MODES)];
      const [text, entry] = [settingOf(key), entryOf(mode)];
      if (what < 0.15) {
        pressHere(text, key);
        void app.keepChoice(session, key, text);
      } else if (what < 0.4) {
        const shown = shownIn(mode, Object.fromEntries(stored));
        const picks = toggleWriterSuggestion(mode, shown, entry);
        pressHere(!shown.includes(entry), LISTS[mode], entry);
        if (roll() < 0.5) stored.set(LISTS[mode], JSON.stringify(picks));
        else void app.saveWriterSuggestions(mode, picks, session);
      } else if (what < 0.5) {
        const whose = among([user, user, user, 0, 1]);
        pressElsewhere(whose, text, key);
        await atOnce(() => patchUserConfig(otherPhone(whose), settingsFromTexts({ [key]: text })));
      } else if (what < 0.7) {
        const whose = among([user, user, user, 0, 1]);
        await atOnce(async () => {
          const shown = shownIn(mode, picksOf(await fetchSelfPersona(otherPhone(whose))));
          const picks = toggleWriterSuggestion(mode, shown, entry);
          pressElsewhere(whose, !shown.includes(entry), LISTS[mode], entry);
          await patchSelfPersona(otherPhone(whose), { [LISTS[mode]]: picks });
        });
      } else if (what < 0.78) void app.settleChoices(session);
      else if (what < 0.84) void begin();
      else if (what < 0.93) void restart();
      else await changeUser();
      await pass(roll() < 0.35 ? 1 : roll() * 4000);
    }

    await pass(60_000);
    calmDown();
    await until(restart());
    await pass(1000);
    await until(begin());
    for (const whose of USERS.keys()) {
      const server = await until(readServer(otherPhone(whose)));
      const found = [...places]
        .filter(([name]) => name.startsWith(`${whose} `))
        .map(([name, { may }]) => {
          const [, key = "", entry = ""] = name.split(" ");
          const mode = MODES.find((mode) => LISTS[mode] === key);
          const value = mode
            ? shownIn(mode, server).includes(entry)
            : (server as Record<string, string>)[key];
          return { name, value, may: [...may] };
        });
      expect(found.filter(({ value, may }) => !may.includes(value ?? ""))).toEqual([]);
      if (whose !== user) continue;
      for (const [key, text] of Object.entries(server))
        expect([key, stored.get(key) ?? ""]).toEqual([key, text]);
    }
    expect(stored.get("suggest_place")).toBe("Hampi");
  },
);
