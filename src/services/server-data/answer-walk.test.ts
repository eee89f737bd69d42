// Somebody changes a record that others change as well, looks at it, leaves it and comes back. Answers take up to 3 s,
// some reads are lost, and in most walks the server answers reads from a copy that is up to 12 s behind.
import { renderHook } from "@testing-library/react-native";
import { pass } from "../../ui/testing";
import { dice, walkSeeds } from "../testing";
import { forgetAnswers, readNow, reloadLists, type ServerKey, writeNow } from "./changes";
import { useAnswer } from "./use-answer";

const KEY: ServerKey = ["asha", "room", "ferns"];

interface Room {
  /** Only the user changes it. */
  name: string;
  /** Everybody does. */
  description: string;
  members: number;
}

afterEach(forgetAnswers);

test.each(walkSeeds())(
  "walk %i: what the user has changed stays, and what others do shows",
  async (seed) => {
    const roll = dice(seed);
    const lagMs = roll() < 0.3 ? 0 : roll() * 12_000;
    let room: Room = { name: "0", description: "0", members: 1 };
    const past = [{ from: Date.now(), room }];
    let count = 0;
    const put = (changed: Partial<Room>) => {
      room = { ...room, ...changed };
      past.unshift({ from: Date.now(), room });
      return room;
    };
    const next = () => {
      count += 1;
      return String(count);
    };
    const wait = () => new Promise<void>((done) => setTimeout(done, roll() * 1500));
    const call = async <Answer>(serve: () => Answer) => {
      await wait();
      const answer = serve();
      await wait();
      return answer;
    };
    const read = async () => {
      const isLost = roll() < 0.1;
      const told = await call(
        () => past.find(({ from }) => from <= Date.now() - lagMs)?.room ?? room,
      );
      if (isLost) throw new Error("Lost");
      return told;
    };

    const open = () => renderHook(() => useAnswer({ queryKey: KEY, ask: read, failed: "Lost" }));
    let page = open();
    await pass(20_000);
    let isWriting = false;
    async function write(changed: () => Partial<Room>): Promise<void> {
      if (isWriting) return;
      isWriting = true;
      await writeNow(KEY, () => call(() => put(changed())));
      isWriting = false;
      // As each call that writes does.
      reloadLists(KEY);
    }
    const deeds = [
      () => void write(() => ({ name: next() })),
      () => void write(() => ({ description: next() })),
      () => put({ description: next() }),
      () => put({ members: room.members + 1 }),
      () => void readNow(KEY, read).catch(() => {}),
      () => void page.result.current.reload(),
      function comeBack() {
        page.unmount();
        page = open();
      },
    ];
    for (let step = 0; step < 60; step += 1) {
      deeds[Math.floor(roll() * deeds.length)]?.();
      await pass(roll() * 3000);
      if (!isWriting) expect(page.result.current.answer?.name).toBe(room.name);
    }
    await pass(40_000);
    reloadLists(KEY);
    await pass(40_000);
    expect(page.result.current.answer).toEqual(room);
  },
);
