/*
 * Tests useExchange against a fake server, first with a question that is never answered, then with
 * random walks that a seed makes repeatable. In a walk each typed piece carries a tag with its
 * step number, and a wrapped fetch records every question and whether its answer came. Comparing
 * the tags in the fields with those in answered questions shows whether anything was lost or
 * doubled.
 */
import { act, renderHook } from "@testing-library/react-native";
import { writeFields } from "../../services/keep-fields";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { pass } from "../../ui/testing";
import { openStyle } from "../choice/open-style";
import { exchangeOf } from "./exchange";
import { useExchange } from "./use-exchange";
import { FIX } from "./writer-tools";

const STYLES = ["softer", "direct", "polite"];
const TOOLS = [FIX, ...STYLES.map((style) => ({ ...FIX, mode: "rewrite", style }))];
/**
 * The last two are names that every plain object already inherits, which would trip a lookup keyed
 * by the draft.
 */
const DRAFTS = ["", "hey", "constructor", "__proto__"];
const tagsIn = (text = "") => text.match(/#\d+/g) ?? [];

test("what a tool is at work on has left its field, and still waits there for the next start", async () => {
  const { session, controls } = startServer();
  // Without an answer the exchange stays busy, so the state in between can be looked at.
  controls.answerNext({ path: "/api/v1/suggest", never: true });
  const page = renderHook(() => useExchange(FIX, { ...session, onBack: () => {} }));
  act(() => page.result.current.typeDraft("See you at ten"));
  act(() => page.result.current.send());
  await pass();
  expect(page.result.current).toMatchObject({ busy: true, draft: "", sent: "See you at ten" });
  expect(writeFields(session)).toContain('"text":"See you at ten"');
});

/**
 * The user types, sends, asks once more, turns to another style, and is taken away and comes back, while
 * answers are slow or lost.
 */
test.each(walkSeeds())("walk %i loses nothing that was typed or paid for", async (seed) => {
  const roll = dice(seed);
  const pick = <Thing>(things: readonly Thing[]) => things[Math.floor(roll() * things.length)];
  const { session } = startServer();
  const network = slowNetwork(roll);
  const asked: { draft: string; tone: string; isAnswered: boolean }[] = [];
  const calls = jest.mocked(globalThis.fetch);
  const send = calls.getMockImplementation();
  // The question is recorded before the wait, so it counts at once. If the call throws, isAnswered
  // stays false.
  calls.mockImplementation(async (url, options) => {
    const ask = { ...JSON.parse(String(options?.body)), isAnswered: false };
    asked.push(ask);
    const answer = (await send?.(url, options)) ?? Response.error();
    ask.isAnswered = true;
    return answer;
  });

  const show = (tool: (typeof TOOLS)[number], initialDraft: string, onBack: () => void) => {
    const tone = "style" in tool ? tool.style : "";
    return renderHook(() => useExchange(tool, { ...session, tone, initialDraft, onBack }));
  };
  let page: ReturnType<typeof show> | undefined;
  let canAskAgain = false;
  const goAway = () => {
    page?.unmount();
    page = undefined;
  };
  // In about four of ten openings the page is FIX with asking again allowed. Otherwise the style
  // comes from openStyle, and a new one is picked only if none is open.
  function open() {
    const draft = pick(DRAFTS);
    canAskAgain = roll() < 0.4;
    if (canAskAgain) {
      page = show(FIX, draft, goAway);
      return;
    }
    const { styles, ...choice } = openStyle(session, draft);
    if (!styles.get().open) choice.pick(pick(STYLES));
    const tool = TOOLS.find((one) => "style" in one && one.style === styles.get().open) ?? FIX;
    page = show(tool, draft, () => {
      choice.leave();
      goAway();
    });
  }
  const exchangeIn = (tool: (typeof TOOLS)[number]) => {
    const { state, fieldOn } = exchangeOf(session, tool);
    return { ...state.get(), inFields: DRAFTS.map((draft) => fieldOn(draft).get()) };
  };

  const typed: string[] = [];
  for (let step = 0; step < 60; step += 1) {
    if (!page) open();
    const { current: tool } = page?.result ?? {};
    const before = asked.length;
    // One roll decides the step. Below 0.3 the user types, but a busy tool falls through to
    // sending. From 0.6 to 0.75 the user asks again where that is allowed, and leaves otherwise.
    // From 0.95 up nothing is done.
    const what = roll();
    if (what < 0.3 && !tool?.busy) {
      typed.push(`#${step}`);
      act(() => tool?.typeDraft(`${tool.draft} #${step}`));
    } else if (what < 0.6) {
      // Pressed twice in a row, since a double tap must not ask twice.
      act(() => tool?.send());
      act(() => tool?.send());
    } else if (what < 0.75 && canAskAgain) {
      act(() => tool?.sendAgain());
      act(() => tool?.sendAgain());
    } else if (what < 0.87) act(() => tool?.leave());
    else if (what < 0.95) goAway();
    // Sending or asking again may add one question at most, and the other steps none.
    expect(asked.length - before).toBeLessThan(what < 0.75 ? 2 : 1);
    for (const { inFields, sent, results } of TOOLS.map(exchangeIn)) {
      // The next press would pay for it again.
      if (results.length > 0) expect(inFields).not.toContain(sent);
    }
    await pass(roll() < 0.3 ? 0 : roll() * 3500);
  }
  // The network is calmed and given 20 seconds, so that what is under way can settle before the
  // final count.
  network.isCalm = true;
  await pass(20_000);

  const inFields = TOOLS.flatMap((tool) => exchangeIn(tool).inFields).flatMap(tagsIn);
  const answered = asked.filter(({ isAnswered }) => isAnswered);
  // A tag found in two fields would make the list longer than its set and fail.
  expect([...inFields].sort()).toEqual([...new Set(inFields)].sort());
  // Each typed tag must be in a field or in a question that was answered.
  expect([...inFields, ...answered.flatMap(({ draft }) => tagsIn(draft))]).toEqual(
    expect.arrayContaining(typed),
  );
  for (const tool of TOOLS) {
    const tone = "style" in tool ? tool.style : "";
    const last = asked.filter((ask) => ask.tone === tone).at(-1);
    // Only a last question that got its answer must have left results behind.
    if (!last?.isAnswered) continue;
    expect(exchangeIn(tool)).toMatchObject({ sent: last.draft, busy: false });
    expect(exchangeIn(tool).results).not.toEqual([]);
  }
});
