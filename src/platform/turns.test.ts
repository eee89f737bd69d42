import { createOpened, hearAnswer, turn, untilTurned } from "./turns";

test("an answer opens what was asked for, until the user turns to something else", () => {
  const room = createOpened("hall");
  const saved: string[] = [];
  const answers = ["first", "second"].map((answer) => {
    const isAwaited = untilTurned();
    return () =>
      hearAnswer(isAwaited, () => {
        saved.push(answer);
        room.set(answer);
        room.set(`${answer}, inside`);
      });
  });

  room.set("hall");
  answers[0]();
  expect(room.get()).toBe("first, inside");
  // What has opened by itself is something else, too.
  answers[1]();
  expect(room.get()).toBe("first, inside");
  expect(saved).toEqual(["first", "second"]);

  room.set("garden");
  expect(room.get()).toBe("garden");
});

test("of two things that were asked for the later one opens", () => {
  const first = turn();
  const second = turn();
  expect([first(), second()]).toEqual([false, true]);
});

test("a late answer that fails leaves the ways open", () => {
  const isAwaited = untilTurned();
  turn();
  const fail = () => {
    throw new Error("unreadable");
  };
  expect(() => hearAnswer(isAwaited, fail)).toThrow("unreadable");
  const room = createOpened("hall");
  room.set("garden");
  expect(room.get()).toBe("garden");
});
