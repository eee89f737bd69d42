import { wait } from "../../platform/wait";
import { listFinds } from "../../services/finds/finds-client";
import {
  dice,
  keepServerInTime,
  slowNetwork,
  startServer,
  walkSeeds,
} from "../../services/testing";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const PHOTO = "/9j/4AAQ";

const PEOPLE = ["leo@kiru.example", "zoya@kiru.example"] as const;

/** The app as a new process: of the last one there is only what the phone's store holds. */
function startApp(texts: Record<string, string>) {
  jest.clearAllTimers();
  jest.resetModules();
  const { AppState } = jest.requireActual<typeof import("react-native")>("react-native");
  const hearing = jest.spyOn(AppState, "addEventListener");
  const { fakeKeyboardSide } =
    jest.requireActual<typeof import("../../platform/testing")>("../../platform/testing");
  return {
    /** Behind another app, where the phone may end this one. */
    putAway() {
      for (const [event, hear] of hearing.mock.calls) if (event === "change") hear("background");
    },
    ...fakeKeyboardSide(texts),
    ...jest.requireActual<typeof import("./share-drain")>("./share-drain"),
    ...jest.requireActual<typeof import("../../services/finds/share-card")>(
      "../../services/finds/share-card",
    ),
    ...jest.requireActual<typeof import("../../services/finds/find-texts")>(
      "../../services/finds/find-texts",
    ),
    ...jest.requireActual<typeof import("../../services/keep-fields")>(
      "../../services/keep-fields",
    ),
    ...jest.requireActual<typeof import("../../services/http/ended-sessions")>(
      "../../services/http/ended-sessions",
    ),
    ...jest.requireActual<typeof import("../../services/account/signed-in")>(
      "../../services/account/signed-in",
    ),
  };
}

/** Has photos take up to a minute to go up, unless the network is calm. */
function slowPhotos(roll: () => number, network: { isCalm: boolean }): void {
  const calls = jest.mocked(globalThis.fetch);
  const reachServer = calls.getMockImplementation();
  calls.mockImplementation(async (url, options) => {
    const isPhoto = String(options?.body).includes(PHOTO);
    if (isPhoto && !network.isCalm) await wait(roll() * 60_000);
    return reachServer?.(url, options) ?? Response.error();
  });
}

/** Two people share things on one phone, and say something of them, while the app is ended again and again. */
test.each(walkSeeds())(
  "walk %i: each share is saved once, for its user, as they said",
  async (seed) => {
    const roll = dice(seed);
    const { signIn, controls, ...server } = startServer(PEOPLE[0]);
    keepServerInTime(controls);
    const network = slowNetwork(roll);
    slowPhotos(roll, network);
    const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

    /** By text: whose it is, and its note; null when that had no time to reach the server. */
    const shared = new Map<string, { owner: string; note: string | null; token: string }>();
    /** Once a share has left the queue, its note is an edit like any other, which goes with its user. */
    const loseEdits = () => {
      const edits = app.writeFields(session);
      for (const share of shared.values()) {
        const { share: waiting, state } = app.shareCard(session, share.token).get();
        const isEdited = share.note && edits.includes(`${share.note}"`);
        if (!waiting && (isEdited || state === "given")) share.note = null;
      }
    };

    let app = startApp({});
    let { session } = server;
    let owner: string = PEOPLE[0];
    /** The card that shows. */
    let card = { token: "", text: "" };
    const closeCard = () => {
      if (card.token) app.shareCard(session, card.token).close();
      card = { token: "", text: "" };
    };
    const hear = () =>
      app.onLanding(({ landing: { token, find } }) => {
        if (token !== card.token) closeCard();
        card = { token, text: find.text };
        if (find.id) void app.shareCard(session, token).arrive(find);
      });
    const restart = async () => {
      app.putAway();
      await pass(1);
      card = { token: "", text: "" };
      app = startApp(Object.fromEntries(app.stored));
      hear();
      app.keepTexts(session);
    };
    const enter = async () => {
      await app.storeSession(session);
      const { isCalm } = network;
      network.isCalm = true;
      void app.accountIdOf(session);
      app.keepTexts(session);
      await pass(10);
      network.isCalm = isCalm;
    };
    const changeUser = async () => {
      closeCard();
      loseEdits();
      app.endSession(session);
      await app.forgetSession(session);
      owner = PEOPLE[owner === PEOPLE[0] ? 1 : 0];
      session = signIn(owner);
      await enter();
    };
    const say = (note: string) => {
      const share = shared.get(card.text);
      if (!share) return;
      Object.assign(share, { note, token: card.token });
      const { give, save } = app.shareCard(session, card.token);
      give({ note, mood: "", shelf: "" });
      save("").catch(() => {});
    };

    hear();
    await enter();
    for (let step = 0; step < 30; step += 1) {
      const what = roll();
      if (what < 0.3) {
        const text = `Share ${step}`;
        shared.set(text, { owner, note: "", token: "" });
        const waiting = JSON.parse(app.stored.get("pending_finds") || "[]");
        const share = { text, ...(roll() < 0.3 && { image_b64: PHOTO }) };
        app.stored.set("pending_finds", JSON.stringify([...waiting, share]));
      } else if (what < 0.65) say(`note ${step}`);
      else if (what < 0.7) closeCard();
      else if (what < 0.8) await restart();
      else if (what < 0.87) await changeUser();
      if (roll() < 0.7) void app.drainShares(session);
      await pass(roll() < 0.35 ? 0 : roll() * 6000);
    }

    network.isCalm = true;
    closeCard();
    await pass(10 * 60_000);
    for (const _ of [...PEOPLE, ...PEOPLE]) {
      await changeUser();
      void app.drainShares(session);
      await pass(10 * 60_000);
    }
    const saved: string[] = [];
    for (const who of PEOPLE) {
      const asked = listFinds(signIn(who));
      await pass(10);
      for (const { text, note } of (await asked).items) {
        const share = shared.get(text);
        if (share) saved.push(`${who}: ${text}, ${share.note === null ? "?" : note}`);
      }
    }
    const wanted = [...shared].map(
      ([text, { owner, note }]) => `${owner}: ${text}, ${note ?? "?"}`,
    );
    expect(saved.sort()).toEqual(wanted.sort());
  },
);

test.each([true, false])(
  "photos are saved once when the app ends beside the second, shared together: %p",
  async (isTogether) => {
    const { session } = startServer(PEOPLE[0]);
    const network = jest.mocked(globalThis.fetch);
    const reachServer = network.getMockImplementation() ?? fetch;
    const run = async ({ drainShares }: ReturnType<typeof startApp>) => {
      void drainShares(session);
      await jest.advanceTimersByTimeAsync(1000);
    };
    const first = { source_app: "com.photos", image_b64: PHOTO };
    const second = { ...first, image_b64: `${PHOTO}/8` };
    network.mockImplementation((url, options) =>
      String(options?.body).includes(second.image_b64)
        ? new Promise(() => {})
        : reachServer(url, options),
    );
    const app = startApp({ pending_finds: JSON.stringify(isTogether ? [first, second] : [first]) });
    await run(app);
    if (!isTogether) {
      app.stored.set("pending_finds", JSON.stringify([second]));
      await run(app);
    }
    expect(app.stored.get("pending_finds")).toBe(JSON.stringify([second]));

    network.mockImplementation(reachServer);
    await run(startApp(Object.fromEntries(app.stored)));
    const asked = listFinds(session);
    await jest.advanceTimersByTimeAsync(10);
    expect((await asked).items).toHaveLength(2);
  },
);
