import { initialLoginState, type Login } from "../onboarding/login/login";
import { passwordAuth } from "../onboarding/login/sign-in";
import { saveInterview } from "../personas/voice/save-interview";
import { createStore } from "../platform/store";
import { fakeKeyboardSide } from "../platform/testing";
import { listAllFinds } from "../services/finds/finds-client";
import { shareCard } from "../services/finds/share-card";
import { fetchSelfPersona } from "../services/persona/persona-client";
import { ownTexts } from "../services/shared-store/testing";
import { dice, keepServerInTime, slowNetwork, startServer, walkSeeds } from "../services/testing";
import { saveWriterSuggestions } from "../services/writing/writer-list-sync";
import { createShell } from "./create-shell";
import { startListeners } from "./listeners";
import { finishLogin, signOut } from "./session";
import { onLanding } from "./shares/share-drain";
import { sessionOf } from "./shell";
import { startShell } from "./startup";

/** What only one of them ever picks tells whose a list is. */
const USERS = [
  { email: "asha@kiru.example", password: "monsoon", picks: ["tamil", "portuguese"] },
  { email: "leo@kiru.example", password: "firstday", picks: ["french", "german"] },
];
const NOBODY = -1;

let page: ReturnType<typeof openPage>;
let stopNoting: () => void;

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  stopNoting();
  // Also after a failure: the process goes on, and whoever is in would be in the next walk, too.
  if (page.session()) await until(signOut(page.shell));
  page.close();
  jest.useRealTimers();
});

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** Lets the time go on until the promise has ended. */
async function until<T>(promise: Promise<T>): Promise<T> {
  let isOver = false;
  const end = () => {
    isOver = true;
  };
  promise.then(end, end);
  for (let waited = 0; !isOver && waited < 300_000; waited += 50) await pass(50);
  if (!isOver) throw new Error("It never ends");
  return promise;
}

/** One page of the app: on a phone the process outlives it. */
function openPage(onLoggedIn: (deviceKey: string, user: number) => void) {
  const shell = createShell();
  const leaving = new AbortController();
  const stop = startListeners(shell);
  void startShell(shell, leaving.signal);
  let user = NOBODY;
  const login: Login = {
    state: createStore(initialLoginState("https://kiru.example", false)),
    showDevExtras: false,
    onLoggedIn(session) {
      onLoggedIn(session.deviceKey, user);
      return finishLogin(shell, session);
    },
  };
  return {
    shell,
    session: () => sessionOf(shell.config.get()),
    async signIn(as: number) {
      if (login.state.get().busyKey) return;
      user = as;
      login.state.change(USERS[as] ?? {});
      await passwordAuth(login, "signIn");
    },
    close() {
      login.state.change({ isOpen: false });
      leaving.abort();
      stop();
    },
  };
}

test.each(walkSeeds())("walk %i: what people have stays theirs", async (seed) => {
  const roll = dice(seed);
  const { controls, signIn } = startServer();
  keepServerInTime(controls);
  const otherPhones = USERS.map(({ email }) => signIn(email));
  const reachServer = jest.mocked(globalThis.fetch).getMockImplementation();
  const network = slowNetwork(roll);
  const { stored, raise } = fakeKeyboardSide({ onboarded: "true" });

  const owners = new Map<string, number>();
  const shares: { text: string; owner: number }[] = [];
  const open = () =>
    openPage((deviceKey, user) => {
      owners.set(deviceKey, user);
      // What was shared while nobody was in is for whoever comes next.
      for (const share of shares) if (share.owner === NOBODY) share.owner = user;
    });
  page = open();
  const userNow = () => owners.get(stored.get("auth_device_key") ?? "") ?? NOBODY;

  function share() {
    // Some things are shared twice, by one user or by both.
    const text = `share ${Math.floor(roll() * 12)}`;
    shares.push({ text, owner: userNow() });
    const queue = JSON.parse(stored.get("pending_finds") || "[]");
    stored.set("pending_finds", JSON.stringify([...queue, { text, source_app: "web" }]));
    raise("KiruShare", undefined);
  }
  /** What somebody notes on the card of a new share, as soon as it opens. */
  const notes: { text: string; owner: number }[] = [];
  stopNoting = onLanding(({ landing, isUpdate }) => {
    const session = page.session();
    if (isUpdate || !session || roll() < 0.4) return;
    const text = `note ${notes.length} by ${userNow()}.`;
    notes.push({ text, owner: userNow() });
    const card = shareCard(session, landing.token);
    const { note = "" } = card.get().chosen;
    card.choose({ note: `${note} ${text}`, mood: "" });
    card.close();
  });
  function expectNothingOfOthers(lists: unknown, owner: number) {
    const others = USERS.filter((_, user) => user !== owner).flatMap(({ picks }) => picks);
    expect(String(JSON.stringify(lists))).not.toMatch(new RegExp(others.join("|")));
  }

  for (let step = 0; step < 40; step += 1) {
    const what = roll();
    const session = page.session();
    if (what < 0.25) share();
    else if (what < 0.35) {
      page.close();
      page = open();
    } else if (!page.shell.ready.get()) await pass(roll() * 5000);
    else if (!session) void page.signIn(roll() < 0.5 ? 0 : 1);
    else if (what < 0.5) void signOut(page.shell);
    else if (what < 0.6) saveInterview(session, "[You] yaar just call me Ash", "").catch(() => {});
    else if (what < 0.7) {
      const { picks = [] } = USERS[userNow()] ?? {};
      saveWriterSuggestions("translate", picks, session).catch(() => {});
    } else if (what < 0.8) void page.shell.drainShares();
    // The server refuses the key from now on. Before it has said whose it is, nobody could tell.
    else if (what < 0.83 && ownTexts(stored).app_account_id) {
      const headers = { Authorization: `Bearer ${session.deviceKey}` };
      void reachServer?.("https://kiru.example/api/v1/auth/revoke", { method: "POST", headers });
    }
    await pass(roll() < 0.35 ? 1 : roll() * 4000);
    expectNothingOfOthers(stored.get("translate_languages"), userNow());
  }

  stopNoting();
  network.isCalm = true;
  await pass(120_000);
  page.close();
  page = open();
  await pass(60_000);
  for (const user of [0, 1, 0]) {
    if (page.session()) await until(signOut(page.shell));
    await until(page.signIn(user));
    await until(page.shell.drainShares());
    await pass(30_000);
    expect(userNow()).toBe(user);
    expectNothingOfOthers(stored.get("translate_languages"), user);
  }
  for (const [user, phone] of otherPhones.entries()) {
    const saved = (await until(listAllFinds(phone))).filter(
      ({ source_app }) => source_app === "web",
    );
    const own = shares.filter(({ owner }) => owner === user);
    expect(saved.map(({ text }) => text).sort()).toEqual(own.map(({ text }) => text).sort());
    const noted = saved.flatMap(({ note }) => note.match(/note.*?\./g) ?? []);
    const given = notes.filter(({ owner }) => owner === user).map(({ text }) => text);
    expect(noted.sort()).toEqual(given.sort());
    expectNothingOfOthers(await until(fetchSelfPersona(phone)), user);
  }
});
