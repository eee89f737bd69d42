import { createOpened, hearAnswer, moveOn, untilMovedOn } from "./moved-on";

test("an answer opens what was asked for, until the user moves on", () => {
  const room = createOpened("hall");
  const saved: string[] = [];
  const answers = ["first", "second"].map((answer) => {
    const isWanted = untilMovedOn();
    return () =>
      hearAnswer(isWanted, () => {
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
  const first = moveOn();
  const second = moveOn();
  expect([first(), second()]).toEqual([false, true]);
});

test("a late answer that fails leaves the ways open", () => {
  const isWanted = untilMovedOn();
  moveOn();
  const fail = () => {
    throw new Error("unreadable");
  };
  expect(() => hearAnswer(isWanted, fail)).toThrow("unreadable");
  const room = createOpened("hall");
  room.set("garden");
  expect(room.get()).toBe("garden");
});
