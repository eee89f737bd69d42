import { act, renderHook } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { draftAt, forgetDrafts } from "../../../services/drafts";
import { dice, slowNetwork, startServer, walkSeeds } from "../../../services/testing";
import { pass, passSlowly } from "../../../ui/testing";
import { joinBattle, listBattleChat, sendBattleChat } from "../clients/battles-client";
import { useLiveChat } from "./use-live-chat";

const ASHA = { user_id: "asha", display_name: "Asha Menon" };

afterEach(() => {
  jest.restoreAllMocks();
  forgetDrafts();
});

test("a screen reader hears what is said from now on, also when the chat came at the second try", async () => {
  jest.useFakeTimers();
  const spoken = jest.spyOn(AccessibilityInfo, "announceForAccessibility").mockClear();
  const line = (id: number, text: string) => ({ id, text, user_id: "leo", display_name: "Leo" });
  const list = jest
    .fn()
    .mockRejectedValueOnce(new Error())
    .mockResolvedValueOnce([line(1, "Old")])
    .mockResolvedValueOnce([line(2, "New")])
    .mockResolvedValue([]);
  const session = { apiBaseUrl: "", deviceKey: "asha" };
  renderHook(() =>
    useLiveChat({ session, chat: ["battle chat", "1"], you: ASHA, list, say: jest.fn() }),
  );
  await passSlowly(20_000);
  expect(spoken.mock.calls).toEqual([["Leo. New"]]);
});

test("other words go out although nobody can tell what became of the last ones", async () => {
  const line = { id: 1, text: "Hi", user_id: "leo", display_name: "Leo" };
  const list = jest.fn().mockResolvedValueOnce([line]).mockRejectedValue(new Error());
  const say = jest
    .fn()
    .mockRejectedValueOnce(new Error())
    .mockResolvedValue({ ...line, id: 3 });
  const session = { apiBaseUrl: "", deviceKey: "asha" };
  const chat = ["battle chat", "2"];
  const { result } = renderHook(() => useLiveChat({ session, chat, you: ASHA, list, say }));
  await pass();
  for (const words of ["Go", "Breathe"]) {
    draftAt(session.deviceKey, ...chat).type(words);
    act(() => result.current.send());
    await pass();
  }
  expect(say.mock.calls.map(([words]) => words)).toEqual(["Go", "Breathe"]);
});

const wordsIn = (...texts: string[]) => texts.flatMap((text) => text.match(/#\S+/g) ?? []);

test.each(walkSeeds())(
  "walk %i: what is written is said once, and all of it is shown",
  async (seed) => {
    const { session, signIn, controls } = startServer();
    const leo = signIn("leo@kiru.example");
    const id = controls.arrangeBattle("asha@kiru.example", { startsIn: 9000 });
    for (const who of [session, leo]) await joinBattle(who, id);
    await sendBattleChat(leo, id, "Hi");
    const roll = dice(seed);
    const network = slowNetwork(roll);

    const chat = ["battle chat", id];
    const draft = draftAt(session.deviceKey, ...chat);
    const astray: string[] = [];
    const open = () => {
      const seen = new Set<string>();
      return renderHook(() => {
        const live = useLiveChat({
          session,
          chat,
          you: ASHA,
          list: (part) => listBattleChat(session, id, part),
          say: (words) => sendBattleChat(session, id, words),
        });
        // Whatever becomes of it, it stands in the field, as on its way or in the chat.
        const shown = wordsIn(...live.lines.map(({ text }) => text), draft.get());
        const lost = [...seen].slice(-5).filter((word) => !shown.includes(word));
        if (lost.length > 0 || new Set(shown).size < shown.length) astray.push(shown.join());
        for (const word of shown) seen.add(word);
        return live;
      });
    };

    const written: string[] = [];
    let view = open();
    for (let step = 0; step < 40; step++) {
      const what = roll();
      if (what < 0.35) {
        written.push(`#${step}#`);
        draft.type(`${draft.get() && `${draft.get()} `}#${step}#`);
      } else if (what < 0.7) {
        // Before the chat has come, nobody could tell a lost line from an older one.
        const hasCome = view.result.current.lines.some(({ user_id }) => user_id === "leo");
        if (hasCome) act(() => view.result.current.send());
      } else if (what < 0.85) {
        for (let line = 0; line < 12; line++) void sendBattleChat(leo, id, "Go!").catch(() => {});
      } else if (what < 0.95) {
        view.unmount();
        view = open();
      }
      await pass(roll() < 0.35 ? 0 : roll() * 2500);
    }

    network.isCalm = true;
    await pass(20_000);
    const all = [...(await pageBefore(0))];
    for (let page = all; page.length > 0; ) {
      page = [...(await pageBefore(all[0]?.id ?? 0))];
      all.unshift(...page);
    }
    view.result.current.setReadingBack(true);
    for (let page = 0; page < 20; page++) {
      void view.result.current.loadOlder(() => {});
      await pass(10);
    }
    const { lines } = view.result.current;
    expect(lines.map((line) => line.id)).toEqual(all.map((line) => line.id));
    expect(wordsIn(...lines.map(({ text }) => text), draft.get())).toEqual(written);
    expect(astray).toEqual([]);

    async function pageBefore(before: number) {
      const asked = listBattleChat(session, id, { before });
      await pass(5);
      return asked;
    }
  },
);
