import { focusManager } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { pass } from "../../ui/testing";
import { ApiError } from "../http/api-error";
import { LONGEST_LAG_MS, LONGEST_PAST_MS } from "../http/just-told";
import {
  changeAnswer,
  reloadLists,
  removeItem,
  type ServerKey,
  showMade,
  writeNow,
} from "./changes";
import { serverData } from "./server-data";
import { useAnswer } from "./use-answer";

/** A question to a server that answers when it is told to: by a text, or not at all. */
function open(deviceKey: string) {
  const queryKey: ServerKey = [deviceKey, "home"];
  const waiting: { resolve: (answer: string) => void; reject: (failure: Error) => void }[] = [];
  const ask = () =>
    new Promise<string>((resolve, reject) => {
      waiting.push({ resolve, reject });
    });
  const { result } = renderHook(() => useAnswer({ queryKey, ask, failed: "Could not load home" }));
  const next = () => waiting.shift();
  return { queryKey, result, waiting, next };
}

test("what was told meanwhile outlives an answer that was asked for before", async () => {
  const { queryKey, result, next } = open("asha");
  changeAnswer<string>(queryKey, (greeting) => greeting.replace("Hi", "Hi!"));
  expect(result.current.isFirstLoad).toBe(true);
  next()?.resolve("Hi");
  await pass();
  expect(result.current.answer).toBe("Hi!");

  act(() => void result.current.reload());
  await act(() => writeNow(queryKey, async () => "Good morning"));
  await pass();
  expect(result.current.answer).toBe("Good morning");
  next()?.resolve("Hi");
  await pass();
  expect(result.current.answer).toBe("Good morning");
});

test("what was there before a change is no news for some seconds, and anything else is", async () => {
  const { queryKey, result, waiting, next } = open("diya");
  const load = async (answer: string) => {
    act(() => void result.current.reload());
    next()?.resolve(answer);
    await pass();
    return result.current.answer;
  };
  next()?.resolve("Loud");
  await pass();
  await act(() => writeNow(queryKey, async () => "Muted"));
  expect(await load("Loud")).toBe("Muted");
  expect(await load("Gone")).toBe("Gone");
  await pass(LONGEST_LAG_MS);
  expect(await load("Loud")).toBe("Muted");
  // It may be so again: that is looked up once the change must be known.
  await pass(2 * LONGEST_LAG_MS + 1000);
  while (waiting.length > 0) next()?.resolve("Loud");
  await pass();
  expect(result.current.answer).toBe("Loud");
});

test("what has changed during a load is asked for once more, and again until it comes", async () => {
  const { result, waiting, next } = open("bo");
  reloadLists(["bo", "home"]);
  reloadLists(["bo", "home"]);
  expect(waiting).toHaveLength(1);
  next()?.resolve("Old");
  await pass();
  expect([result.current.answer, waiting.length]).toEqual(["Old", 1]);

  next()?.reject(new Error(""));
  await pass();
  // Nobody has asked for it.
  expect(result.current.error).toBe("");
  await pass(5000);
  next()?.resolve("Half new");
  // An answer so soon after the change may tell how things were before.
  await pass(5000);
  next()?.resolve("New");
  await pass(60_000);
  expect([result.current.answer, result.current.error, waiting.length]).toEqual(["New", "", 0]);
});

test("a change that several tell of is asked for once, and stays to be asked for until that works", async () => {
  const { queryKey, result, waiting, next } = open("dov");
  next()?.resolve("Old");
  await pass();
  reloadLists(queryKey);
  reloadLists(queryKey);
  await pass(1);
  expect(waiting).toHaveLength(1);
  showMade(queryKey, "Half new");
  next()?.reject(new Error(""));
  await pass(5000);
  next()?.resolve("Half new");
  // An answer so soon after the change may tell how things were before.
  await pass(5000);
  next()?.resolve("New");
  await pass(60_000);
  expect([result.current.answer, waiting.length]).toEqual(["New", 0]);

  reloadLists(queryKey);
  act(() => void result.current.reload());
  await pass(1);
  expect(waiting).toHaveLength(1);
});

test("what has gone doesn't come back with an answer from before, but with a later one", async () => {
  const queryKey: ServerKey = ["eve", "home"];
  const list = { items: [{ id: "a" }, { id: "b" }] };
  const ask = jest.fn(async () => list);
  const { result } = renderHook(() => useAnswer({ queryKey, ask, failed: "" }));
  await pass();
  removeItem(queryKey, "a");
  reloadLists(queryKey);
  await pass(1000);
  expect([ask.mock.calls.length, result.current.answer?.items]).toEqual([2, [{ id: "b" }]]);
  await pass(LONGEST_LAG_MS);
  expect([ask.mock.calls.length, result.current.answer?.items]).toEqual([3, [{ id: "b" }]]);
  await pass(LONGEST_PAST_MS);
  expect([ask.mock.calls.length, result.current.answer?.items]).toEqual([4, list.items]);
});

test("a newer answer that can't be had is told to who has asked for it, until one comes", async () => {
  const { result, next } = open("fay");
  next()?.resolve("Old");
  await pass();
  act(() => void result.current.renew());
  next()?.reject(new Error(""));
  await pass();
  const { error, errorBelow } = result.current;
  expect([error, errorBelow(["Old"]), errorBelow()]).toEqual(["", "", ""]);
  // Where none of it shows, that may be wrong by now.
  expect(errorBelow([])).toBe("Could not load home");

  act(() => void result.current.reload());
  next()?.reject(new Error(""));
  await pass();
  expect([result.current.answer, result.current.error]).toEqual(["Old", "Could not load home"]);
  await pass(5000);
  next()?.reject(new Error(""));
  await pass();
  expect(result.current.error).toBe("Could not load home");
  await pass(10_000);
  next()?.resolve("New");
  await pass();
  expect([result.current.answer, result.current.error]).toEqual(["New", ""]);
});

test("a first load that failed stands until it works, also where it is tried again by hand", async () => {
  const { queryKey, result, next } = open("cai");
  const shown = () => [result.current.error, result.current.isFirstLoad, result.current.answer];
  const failed = ["Could not load home", false, undefined];
  next()?.reject(new Error(""));
  await pass();
  expect(shown()).toEqual(failed);

  // As a screen does every few seconds.
  act(() => void serverData.refetchQueries({ queryKey }));
  await pass();
  expect(shown()).toEqual(failed);
  next()?.reject(new Error(""));
  await pass();
  expect(shown()).toEqual(failed);

  act(() => void result.current.reload());
  await pass();
  expect(shown()).toEqual(failed);
  next()?.resolve("Hi");
  await pass();
  expect(shown()).toEqual(["", false, "Hi"]);
});

test("what has failed comes by itself, asked for ever less often, and at once after a return", async () => {
  const { result, waiting, next } = open("eli");
  const failAndWait = async (ms: number) => {
    next()?.reject(new Error(""));
    await pass(ms - 1);
    expect(waiting).toHaveLength(0);
    await pass(1);
    expect(waiting).toHaveLength(1);
  };
  for (const pause of [2000, 4000, 8000]) await failAndWait(pause);
  next()?.reject(new Error(""));
  await pass();
  act(() => focusManager.setFocused(false));
  await pass(60_000);
  expect(waiting).toHaveLength(0);
  act(() => focusManager.setFocused(true));
  await pass(1);
  await failAndWait(2000);
  next()?.resolve("Hi");
  await pass(60_000);
  expect([result.current.answer, result.current.error, waiting.length]).toEqual(["Hi", "", 0]);
});

test("what the server shows the user no more is over, whatever fails afterwards", async () => {
  const { result, next } = open("dina");
  next()?.resolve("Hi");
  await pass();
  const fail = async (status: number, words: string) => {
    act(() => void result.current.reload());
    next()?.reject(new ApiError(status, words));
    await pass();
    return [result.current.answer, result.current.error];
  };
  expect(await fail(500, "Broken")).toEqual(["Hi", "Broken"]);
  expect(await fail(403, "Join first")).toEqual([undefined, "Join first"]);
  expect(await fail(500, "Broken")).toEqual([undefined, "Broken"]);
});

test("what has come of a long answer shows, until something else is known", async () => {
  const queryKey: ServerKey = ["uma", "rooms"];
  let tell = (_soFar: string) => {};
  let end = (_answer: string) => {};
  const ask = (show: typeof tell) => {
    tell = show;
    return new Promise<string>((resolve) => {
      end = resolve;
    });
  };
  const { result } = renderHook(() => useAnswer({ queryKey, ask, failed: "Could not load" }));
  const shown = async (step: () => void) => {
    act(step);
    await pass();
    return result.current.answer;
  };
  expect(await shown(() => tell("a"))).toBe("a");
  expect(await shown(() => tell("ab"))).toBe("ab");
  expect(await shown(() => changeAnswer<string>(queryKey, (now) => now.replace("a", "A")))).toBe(
    "Ab",
  );
  expect(await shown(() => tell("abc"))).toBe("Ab");
  expect(await shown(() => end("abcd"))).toBe("Abcd");

  await pass(LONGEST_LAG_MS);
  // Who asks anew sees what was there until all of it has come.
  act(() => void result.current.reload());
  expect(await shown(() => tell("a"))).toBe("Abcd");
  expect(await shown(() => end("abcde"))).toBe("abcde");
});
