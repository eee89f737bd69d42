import { act, renderHook } from "@testing-library/react-native";
import { briefNews } from "../platform/brief-news";
import { pass } from "../ui/testing";
import { endSession } from "./http/ended-sessions";
import { dice, walkSeeds } from "./testing";
import { useSaves } from "./use-saves";

const PEOPLE = ["Amara", "Bilal", "Sofia"];
const PARTS = ["follow", "join"];

/** Buttons of several people are pressed, while each answer takes its time or fails. */
test.each(
  walkSeeds().flatMap((seed) => [
    { seed, oneAtATime: false },
    { seed, oneAtATime: true },
  ]),
)("walk $seed tells of everybody apart (one at a time: $oneAtATime)", async (walk) => {
  const { seed, oneAtATime } = walk;
  const roll = dice(seed);
  const pick = (list: readonly string[]) => list[Math.floor(roll() * list.length)] ?? "";
  const { result } = renderHook(() => useSaves({ oneAtATime }));
  let running: { whom: string; part: string }[] = [];
  const failures = new Map<string, string>();
  /** Whom the newest is about; nobody once something else is done. */
  let last = "";

  for (let step = 0; step < 60; step += 1) {
    const deed = { whom: pick(PEOPLE), part: pick(PARTS) };
    const { whom, part } = deed;
    const failed = `${step}: ${whom} ${part}`;
    const [tookMs, fails] = [roll() * 3000, roll() < 0.5];
    const isFree = !running.some(
      (other) => oneAtATime || (other.whom === whom && other.part === part),
    );
    const job = jest.fn(async () => {
      running.push(deed);
      failures.delete(whom);
      last = "";
      await new Promise<void>((done) => setTimeout(done, tookMs));
      running = running.filter((other) => other !== deed);
      if (!fails) return;
      failures.set(whom, failed);
      last = whom;
      throw new Error();
    });
    const isRead = roll() < 0.1;
    act(() => {
      const person = result.current.about(whom);
      if (isRead) person.complain("");
      else void person.save(part, failed, job);
    });
    if (isRead) failures.delete(whom);
    expect(job).toHaveBeenCalledTimes(isFree && !isRead ? 1 : 0);
    await pass(roll() * 1500);

    expect(result.current.error).toBe(failures.get(last) ?? "");
    expect(result.current.saving).toEqual(running.map(({ part }) => part));
    for (const person of PEOPLE) {
      const { error, saving, busy } = result.current.about(person);
      expect(error).toBe(failures.get(person) ?? "");
      const own = running.filter(({ whom }) => whom === person).map(({ part }) => part);
      expect(saving.filter((part) => PARTS.includes(part))).toEqual(own);
      // Where it has to wait for others, its buttons rest.
      expect(busy !== "").toBe(oneAtATime ? running.length > 0 : own.length > 0);
    }
  }
});

test("who is a part by themselves is told of by their name", async () => {
  const { result } = renderHook(() => useSaves());
  await act(async () => {
    await result.current.save("Amara", "Could not follow", () => Promise.reject(new Error()));
  });
  expect(result.current.about("Amara").error).toBe("Could not follow");
  expect(result.current.about("Bilal").error).toBe("");
});

test("what fails once its page has gone is told over the next one", async () => {
  briefNews.set(null);
  const { result, unmount } = renderHook(() => useSaves());
  const failLate = (message: string) => async () => {
    await new Promise<void>((done) => setTimeout(done, 500));
    throw new Error(message);
  };
  act(() => {
    void result.current.save("composer", "Could not send", failLate(""));
    // A button without words for a failure.
    void result.current.save("later", "", failLate("Not now"));
  });
  unmount();
  expect(briefNews.get()).toBeNull();
  await pass(500);
  expect(briefNews.get()?.words).toBe("Could not send");
});

test("what fails once its user has signed out is told to nobody", async () => {
  briefNews.set(null);
  const { result, unmount } = renderHook(() => useSaves());
  let fail = () => {};
  const job = () => new Promise((_, reject) => (fail = () => reject(new Error(""))));
  act(() => void result.current.save("invite", "Could not invite Zoya", job));
  unmount();
  endSession({ apiBaseUrl: "https://a.example", deviceKey: "asha" });
  fail();
  await pass();
  expect(briefNews.get()).toBeNull();
});
