import { fireEvent, render, screen } from "@testing-library/react-native";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { pass } from "../../ui/testing";
import { WriterFlow } from "../WriterFlow";
import { exchangeOf } from "./exchange";

const STYLES = ["Softer", "Direct", "Polite"];
const DRAFTS = ["", "hey", "see you"];
const tagsIn = (text = "") => text.match(/#\d+/g) ?? [];

/**
 * The user types, sends, asks once more, turns to another style, and is taken away and comes back, while
 * answers are slow or lost.
 */
test.each(walkSeeds())("walk %i loses nothing that was typed or paid for", async (seed) => {
  const roll = dice(seed);
  const pick = <Thing,>(things: readonly Thing[]) => things[Math.floor(roll() * things.length)];
  const { session } = startServer();
  const network = slowNetwork(roll);
  const asked: { draft: string; tool: string; isAnswered: boolean }[] = [];
  const calls = jest.mocked(globalThis.fetch);
  const send = calls.getMockImplementation();
  calls.mockImplementation(async (url, options) => {
    const { draft, mode, tone } = JSON.parse(String(options?.body));
    const ask = { draft, tool: mode === "grammar" ? "" : tone, isAnswered: false };
    asked.push(ask);
    const answer = (await send?.(url, options)) ?? Response.error();
    ask.isAnswered = true;
    return answer;
  });

  const open = () => {
    const face = pick(["grammar", "rephrase"] as const);
    const leave = () => screen.unmount();
    render(
      <WriterFlow
        {...session}
        face={face}
        draft={pick(DRAFTS)}
        onBack={leave}
        onOpenStore={() => {}}
      />,
    );
  };
  const press = (name: string | RegExp) => {
    const [control] = screen.queryAllByRole("button", { name, disabled: false });
    if (control) fireEvent.press(control);
  };
  const typed: string[] = [];
  const tools = ["", ...STYLES.map((style) => style.toLowerCase())];
  const stateOf = (style: string) =>
    exchangeOf(session, { mode: style ? "rewrite" : "grammar", style }).state.get();

  open();
  for (let step = 0; step < 50; step += 1) {
    const before = asked.length;
    const field = screen.queryByLabelText(/ draft$/);
    const what = roll();
    if (!field) press(pick(STYLES));
    else if (what < 0.3 && field.props.editable) {
      typed.push(`#${step}`);
      fireEvent.changeText(field, `${field.props.value} #${step}`);
    } else if (what < 0.6) {
      press(/^(Fix|Go)$/);
      press(/^(Fix|Go)$/);
      expect(asked.length - before).toBeLessThan(2);
    } else if (what < 0.75) press("Regenerate with other tone");
    else if (what < 0.87) press(/^(Go back|Back)$/);
    else if (what < 0.95) screen.unmount();
    if (what >= 0.75) expect(asked).toHaveLength(before);
    for (const { typed: texts, sent, results } of tools.map(stateOf)) {
      // The next press would pay for it again.
      if (results.length > 0) expect(Object.values(texts)).not.toContain(sent);
    }
    await pass(roll() < 0.3 ? 0 : roll() * 3500);
    if (screen.toJSON() === null) open();
  }
  network.isCalm = true;
  await pass(20_000);
  const inFields = tools.flatMap((tool) => Object.values(stateOf(tool).typed)).flatMap(tagsIn);
  const answered = asked.filter(({ isAnswered }) => isAnswered);
  expect([...inFields].sort()).toEqual([...new Set(inFields)].sort());
  expect([...inFields, ...answered.flatMap(({ draft }) => tagsIn(draft))]).toEqual(
    expect.arrayContaining(typed),
  );
  for (const tool of tools) {
    const last = asked.filter((ask) => ask.tool === tool).at(-1);
    if (!last?.isAnswered) continue;
    expect(stateOf(tool)).toMatchObject({ sent: last.draft, busy: false, error: "" });
    expect(stateOf(tool).results).not.toEqual([]);
  }
});
