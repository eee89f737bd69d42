import { screen } from "@testing-library/react-native";
import { pass, takesTouches } from "../testing";
import { showThread, type TestLine } from "./testing";
import { createThread } from "./use-thread";

/** The same numbers for the same seed. */
function dice(seed: number) {
  let state = seed * 7919;
  const roll = () => {
    state = (state * 1103515245 + 12345) & 0x7fffffff;
    return state / 0x7fffffff;
  };
  return {
    roll,
    oneOf: <Item,>(items: readonly Item[]) => items[Math.floor(roll() * items.length)],
  };
}

const NEAR_END = 140;

/** What can happen to a thread, and what must then be true for who looks at it. */
async function walk(seed: number) {
  const { roll, oneOf } = dice(seed);
  const newLine = (id: number): TestLine => ({
    id,
    height: 40 + Math.round(roll() * (roll() < 0.1 ? 900 : 160)),
  });
  const lines = (from: number, to: number) =>
    Array.from({ length: to - from + 1 }, (_, at) => newLine(from + at));

  let oldestId = 271;
  let newestId = 300;
  let isLoading = false;
  const thread = createThread((onFailed) => {
    if (isLoading || oldestId === 1) return;
    isLoading = true;
    const fails = roll() < 0.3;
    setTimeout(() => {
      isLoading = false;
      if (fails) return onFailed();
      const older = lines(oldestId - 30, oldestId - 1);
      oldestId -= 30;
      phone.change({ lines: [...older, ...phone.state.lines] });
    }, 40);
  });
  const phone = showThread(thread, lines(oldestId, newestId));
  const { state } = phone;
  /** The field of the open replies has the focus. */
  let hasField = false;
  let isLowered = false;
  const isTyping = () => hasField && !isLowered;
  const focus = (has: boolean) => {
    hasField = has;
    isLowered = false;
    thread.tell({ kind: "typing", isTyping: has });
  };

  const say = () => phone.change({ lines: [...state.lines, newLine(++newestId)] });
  const lineSeen = () => state.lines.find(({ id }) => id === Number(oneOf(linesSeen()).name));
  const linesSeen = () => phone.seen().filter(({ name }) => Number(name));
  const shown = (id: number | null) => phone.seen().find(({ name }) => name === `${id}`);

  const deeds: Record<string, () => Promise<void>> = {
    async "somebody writes"() {
      const isNear = phone.toEnd() < NEAR_END;
      const [first] = linesSeen();
      say();
      await phone.settle();
      if (isNear && !isTyping()) expect(phone.toEnd()).toBeCloseTo(0);
      else expect(shown(Number(first.name))?.top).toBeCloseTo(first.top);
    },
    async "the user writes"() {
      const { height } = newLine(0);
      phone.change({ lines: [...state.lines, { id: 0, height, onItsWay: "Hi" }] });
      await phone.settle();
      if (!isTyping()) expect(phone.toEnd()).toBeCloseTo(0);

      if (roll() < 0.3) await phone.drag(Math.round(roll() * 100) * 10);
      const [first] = linesSeen();
      newestId += 1;
      phone.change({ lines: [...state.lines.slice(0, -1), { id: newestId, height }] });
      await phone.settle();
      if (first) expect(shown(Number(first.name))?.top).toBeCloseTo(first.top);
    },
    async "the user scrolls"() {
      await phone.drag(Math.round((roll() - 0.35) * 500) * 10);
    },
    async "a line goes"() {
      const gone = lineSeen();
      if (gone?.id === state.openId) return;
      phone.change({ lines: state.lines.filter((line) => line !== gone) });
    },
    async "a picture comes late"() {
      const isAtEnd = phone.toEnd() < 1;
      // Nobody knows which of the two grows, and replies aren't scrolled past.
      if (isAtEnd && state.openId !== null) return;
      const [first] = linesSeen();
      const late = oneOf(state.lines.filter(({ id }) => id !== state.openId));
      late.height += 100;
      await phone.settle();
      if (isAtEnd) expect(phone.toEnd()).toBeCloseTo(0);
      else expect(shown(Number(first.name))?.top).toBeCloseTo(first.top);
    },
    async "replies open"() {
      const line = lineSeen();
      if (!line || line.id === state.openId) return;
      hasField = false;
      phone.change({ openId: line.id, openedHeight: 56 });
      await phone.settle();
      const replies = Math.round(roll() * 1500);
      phone.change({ openedHeight: 56 + replies });
      await phone.settle();
      const { top = 0, height = 0 } = shown(line.id) ?? {};
      // All of them, or as many as there is room for below the line's own end.
      expect(Math.min(top + height - state.height, top + line.height - 100)).toBeLessThanOrEqual(0);
      expect(top + line.height).toBeGreaterThan(0);
    },
    async "replies close"() {
      hasField = false;
      phone.change({ openId: null });
    },
    async "the keyboard comes up"() {
      if (state.height < 600) return;
      phone.change({ height: 340 });
      isLowered = false;
      thread.tell({ kind: "keyboard shown" });
      await phone.settle();
      if (!isTyping()) expect(phone.toEnd()).toBeCloseTo(0);
    },
    async "the keyboard goes down"() {
      if (state.height === 600) return;
      phone.change({ height: 600 });
      isLowered = true;
      thread.tell({ kind: "keyboard lowered" });
    },
    async "the user types a reply"() {
      if (state.openId !== null) focus(true);
    },
    async "the user types no more"() {
      focus(false);
    },
  };

  await phone.settle();
  expect(phone.toEnd()).toBeCloseTo(0);
  for (let step = 0; step < 50; step++) {
    const deed = oneOf(Object.keys(deeds));
    await deeds[deed]();
    await phone.settle();
    // Older lines may come now.
    await pass(50);
    await phone.settle();
    expect(phone.seen().filter(({ name }) => name === "space")).toEqual([]);
    if (hasField) expect(screen.getByTestId(`${state.openId}`)).toBeOnTheScreen();
  }
}

test.each(Array.from({ length: 12 }, (_, at) => at + 1))(
  "walk %i keeps what is read in its place, and brings into sight what is new",
  walk,
);

test("lines that come at the end keep nobody from pressing what they read further up", async () => {
  const lines = (to: number) => Array.from({ length: to }, (_, id) => ({ id: id + 1, height: 80 }));
  const phone = showThread(
    createThread(() => {}),
    lines(30),
  );
  await phone.settle();
  const takePresses = () => phone.seen().map(({ name }) => takesTouches(screen.getByTestId(name)));

  phone.change({ lines: lines(31) });
  expect(takePresses()).not.toContain(true);
  await phone.settle();
  await pass(500);
  await phone.drag(800);
  phone.change({ lines: lines(32) });
  expect(takePresses()).not.toContain(false);
});

test("what has arrived where it was on its way brings nobody back to the end later on", async () => {
  const lines: TestLine[] = Array.from({ length: 30 }, (_, id) => ({ id: id + 1, height: 80 }));
  const phone = showThread(
    createThread(() => {}),
    lines,
  );
  await phone.settle();
  phone.change({ lines: [...lines, { id: 0, height: 80, onItsWay: "Hi" }] });
  await phone.settle();
  phone.change({ lines: [...lines, { id: 31, height: 80 }] });
  await phone.settle();
  await phone.drag(100);
  const [first] = phone.seen();
  const last = phone.state.lines.at(-1);
  // A picture comes late.
  if (last) last.height += 100;
  await phone.settle();
  expect(phone.seen()[0]).toMatchObject({ name: first?.name, top: first?.top });
});

test("a chat of the shortest lines stands at its end in every frame", async () => {
  const lines = Array.from({ length: 200 }, (_, id) => ({ id: id + 1, height: 29 }));
  const phone = showThread(
    createThread(() => {}),
    lines,
  );
  expect(new Set(await phone.settle())).toEqual(new Set([0]));
});
