import { fakeKeyboardSide } from "../../platform/testing";
import { revokeDeviceKey } from "../account/account-client";
import { fetchUserConfig, patchUserConfig } from "../configuration/config-client";
import { settingsFromTexts, textsFromSettings } from "../configuration/user-config-record";
import type { Session } from "../http/session";
import { fetchSelfPersona, patchSelfPersona } from "../persona/persona-client";
import { dice, slowNetwork, startServer, walkSeeds } from "../testing";
import { picksOf } from "../writing/persona-picks";
import { catalogFor } from "../writing/writer-catalog";
import { resolveWriterSuggestions, toggleWriterSuggestion } from "../writing/writer-lists";
import { THEMES } from "./keyboard-themes";
import { startApp } from "./testing";

const USERS = ["asha@kiru.example", "leo@kiru.example"];
const SETTINGS = ["theme", "haptic_enabled", "suggest_scan_limit"] as const;
const MODES = { rewrite_styles: "rewrite", humanize_styles: "humanize" } as const;
const LISTS = ["rewrite_styles", "humanize_styles"] as const;

type Texts = Partial<Record<string, string>>;

/** What a writer key offers. */
const shownIn = (texts: Texts, list: keyof typeof MODES) =>
  resolveWriterSuggestions(MODES[list], texts[list] ?? "");

/** Each setting and each entry of a list by itself. */
function singly(texts: Texts): Map<string, string> {
  const settings = SETTINGS.map((key) => [key, texts[key] ?? ""] as const);
  const entries = LISTS.flatMap((list) =>
    catalogFor(MODES[list]).map(
      (id) => [`${list} ${id}`, String(shownIn(texts, list).includes(id))] as const,
    ),
  );
  return new Map([...settings, ...entries]);
}

/** What the server has, as a phone's store would hold it. */
async function readServer(session: Session): Promise<Texts> {
  const { data } = await fetchUserConfig(session);
  return { ...textsFromSettings(data), ...picksOf(await fetchSelfPersona(session)) };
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
 * A slow network, where calls fail and answers get lost or say {}. The app can end in the middle: none of
 * its calls reaches the server from then on, and none is answered.
 */
function startNetwork(roll: () => number) {
  const calls = jest.mocked(globalThis.fetch);
  const runs = new WeakMap<object, number>();
  const never = new Promise<never>(() => {});
  let run = 0;
  let asked = 0;
  let personaCalls = 0;
  /** What the app knows to have arrived, and when it was sent. */
  const heard: { at: number; texts: Texts }[] = [];

  const reach = calls.getMockImplementation();
  calls.mockImplementation((url, options = {}) =>
    runs.get(options) === run && reach ? reach(url, options) : never,
  );
  const network = slowNetwork(roll);
  const reachSlowly = calls.getMockImplementation();
  calls.mockImplementation(async (url, options = {}) => {
    const [at, ownRun, { isCalm }] = [++asked, run, network];
    const isPersona = String(url).endsWith("/persona/me");
    runs.set(options, run);
    if (isPersona) personaCalls += 1;
    try {
      const reply = await reachSlowly?.(url, options);
      if (!reply) throw new Error("No server was started");
      if (isCalm || run !== ownRun) return reply;
      // It tells nothing, not even that a choice has arrived.
      if (roll() < 0.1) return new Response("{}");
      if (options.method === "PATCH" && reply.ok) {
        const body = Object.entries(JSON.parse(String(options.body)));
        const texts = body.map(([key, value]) => [
          key,
          Array.isArray(value) ? JSON.stringify(value) : String(value),
        ]);
        heard.push({ at, texts: Object.fromEntries(texts) });
      }
      return reply;
    } finally {
      if (run !== ownRun) await never;
      if (isPersona) personaCalls -= 1;
    }
  });
  return {
    now: () => asked,
    hasHeard: (name: string, value: string, since: number) =>
      heard.some(
        ({ at, texts }) =>
          at > since &&
          texts[name.split(" ")[0] ?? ""] !== undefined &&
          singly(texts).get(name) === value,
      ),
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

/** What may stand on the server of one user, by what was pressed on their phones. */
function createLedger(usual: Texts, network: ReturnType<typeof startNetwork>) {
  const may = new Map([...singly(usual)].map(([name, value]) => [name, new Set([value])]));
  /** What was pressed last on this phone, and what stood there before. */
  const pressed = new Map<string, { value: string; at: number; before: Set<string> }>();
  const standing = (name: string) => may.get(name) ?? new Set();

  const untold = (name: string) => {
    const last = pressed.get(name);
    return last && !network.hasHeard(name, last.value, last.at) ? last : undefined;
  };
  return {
    untold,
    pressHere(name: string, value: string) {
      pressed.set(name, { value, at: network.now(), before: standing(name) });
      may.set(name, new Set([value]));
    },
    /** The server takes whole lists: what changes between a phone's look at one and its own can be lost. */
    pressElsewhere(name: string, value: string) {
      const isRaced = name.includes(" ") && network.isAskingForPersona();
      const waiting = untold(name)?.value ?? value;
      may.set(name, new Set([value, waiting, ...(isRaced ? standing(name) : [])]));
    },
    /** What was pressed by then and isn't told never will be. */
    giveUp(then: number) {
      for (const [name, { at }] of pressed) {
        if (at > then) continue;
        may.set(name, new Set([...standing(name), ...(untold(name)?.before ?? [])]));
        pressed.delete(name);
      }
    },
    wrongIn: (texts: Texts) =>
      [...singly(texts)].filter(([name, value]) => !standing(name).has(value)),
  };
}

test.each(walkSeeds())("walk %i changes nothing but what was pressed", async (seed) => {
  const roll = dice(seed);
  const among = <T>(values: readonly T[]) => values[Math.floor(roll() * values.length)] as T;
  const { signIn } = startServer();
  const { stored } = fakeKeyboardSide({
    translate_languages: "",
    rewrite_styles: "",
    humanize_styles: "",
  });
  const network = startNetwork(roll);
  const { atOnce } = network;
  const people = await atOnce(() =>
    Promise.all(
      USERS.map(async (email) => {
        const otherPhone = signIn(email);
        return { email, otherPhone, ledger: createLedger(await readServer(otherPhone), network) };
      }),
    ),
  );

  let app = startApp();
  let user = among(people);
  let session = signIn(user.email);
  /** What ends the wait for a user who has signed out. */
  const goodbyes = new Set<() => void>();

  async function begin() {
    const [run, own, asked] = [app, session, app.watchChoices()];
    const persona = await fetchSelfPersona(own).catch(() => null);
    if (persona) await run.syncWriterSuggestionsFromPersona(persona, own, asked);
    void run.settleChoices(own);
    await run.refreshUserConfig(own);
  }
  async function enter() {
    await until(app.storeSession(session));
    stored.set("suggest_place", "Hampi");
    // Nobody picks anything before the app has looked at the lists for the first time.
    await until(app.settleChoices(session));
    void begin();
  }
  function restart() {
    network.endApp();
    for (const end of goodbyes) end();
    app = startApp();
    return begin();
  }
  async function changeUser() {
    const [left, { ledger }, then] = [session, user, network.now()];
    const end = () => {
      ledger.giveUp(then);
      goodbyes.delete(end);
    };
    goodbyes.add(end);
    app.endSession(left);
    const forgotten = app.forgetSession(left);
    const patience = new Promise<void>((done) => setTimeout(done, 20_000));
    void Promise.race([app.settleChoices(left), patience])
      .then(() => revokeDeviceKey(left))
      .then(end, end);
    await until(forgotten);
    user = among(people);
    session = signIn(user.email);
    await enter();
  }

  function choose(key: (typeof SETTINGS)[number], text: string) {
    // What shows as chosen can't be chosen.
    if (stored.get(key) === text) return;
    user.ledger.pressHere(key, text);
    void app.keepChoice(session, key, text);
  }
  function pick(list: (typeof LISTS)[number], id: string) {
    const shown = shownIn(Object.fromEntries(stored), list);
    const picks = toggleWriterSuggestion(MODES[list], shown, id);
    const name = `${list} ${id}`;
    // What is picked and taken back on the keyboard before the app looks was never picked.
    const isOnKeyboard = roll() < 0.5 && !user.ledger.untold(name);
    user.ledger.pressHere(name, String(picks.includes(id)));
    if (isOnKeyboard) stored.set(list, JSON.stringify(picks));
    else void app.saveWriterSuggestions(MODES[list], picks, session);
  }
  async function chooseElsewhere(key: (typeof SETTINGS)[number], text: string) {
    const { ledger, otherPhone } = roll() < 0.8 ? user : among(people);
    ledger.pressElsewhere(key, text);
    await atOnce(() => patchUserConfig(otherPhone, settingsFromTexts({ [key]: text })));
  }
  async function pickElsewhere(list: (typeof LISTS)[number], id: string) {
    const { ledger, otherPhone } = roll() < 0.8 ? user : among(people);
    await atOnce(async () => {
      const shown = shownIn(picksOf(await fetchSelfPersona(otherPhone)), list);
      const picks = toggleWriterSuggestion(MODES[list], shown, id);
      ledger.pressElsewhere(`${list} ${id}`, String(picks.includes(id)));
      await patchSelfPersona(otherPhone, { [list]: picks });
    });
  }

  await enter();
  for (let step = 0; step < 30; step += 1) {
    const what = roll();
    const [key, list] = [among(SETTINGS), among(LISTS)];
    const text = {
      theme: among(THEMES).id,
      haptic_enabled: String(roll() < 0.5),
      suggest_scan_limit: String(1 + Math.floor(roll() * 20)),
    }[key];
    // The first one always stays, as a list is never empty.
    const id = among(catalogFor(MODES[list]).slice(1));
    if (what < 0.15) choose(key, text);
    else if (what < 0.4) pick(list, id);
    else if (what < 0.5) await chooseElsewhere(key, text);
    else if (what < 0.7) await pickElsewhere(list, id);
    else if (what < 0.78) void app.settleChoices(session);
    else if (what < 0.84) void begin();
    else if (what < 0.93) void restart();
    else await changeUser();
    await pass(roll() < 0.35 ? 1 : roll() * 4000);
  }

  await pass(60_000);
  network.calmDown();
  await until(restart());
  await pass(1000);
  for (const { ledger, otherPhone } of people) {
    const server = await until(readServer(otherPhone));
    expect(ledger.wrongIn(server)).toEqual([]);
    if (otherPhone === user.otherPhone) expect(Object.fromEntries(stored)).toMatchObject(server);
  }
  expect(stored.get("suggest_place")).toBe("Hampi");
});
