import { act, renderHook } from "@testing-library/react-native";
import { pass } from "../ui/testing";
import { answerOrAgain, answerOrLook } from "./answer-or-look";
import { createDeeds } from "./deeds";
import { ApiError } from "./http/api-error";
import { orSay } from "./http/server-words";
import { useSave } from "./use-save";

const session = { apiBaseUrl: "", deviceKey: "key" };
const deeds = createDeeds<string[], string>();

let servers = 0;

/** A server that nobody reaches for some seconds, whatever it has heard. */
function startLostServer(hears: boolean) {
  const done: string[] = [];
  const line = { isLost: true };
  const answer = async <Answer>(told: Answer) => {
    if (line.isLost) throw new ApiError(0, "Timed out");
    return told;
  };
  servers += 1;
  return {
    place: String(servers),
    line,
    done,
    answer,
    look: () => answer([...done]),
    send: () => {
      if (hears) done.push("tea");
      return answer("tea");
    },
  };
}

type Server = ReturnType<typeof startLostServer>;
const WAYS: Record<string, (server: Server) => Promise<unknown>> = {
  "a deed to look up": ({ send, look }) =>
    orSay(
      "Could not save",
      answerOrLook(send, async () => (await look())[0] ?? null),
    ),
  "a deed never to be done twice": ({ place, send, look }) =>
    deeds(session, place).once({
      what: "tea",
      before: () => [],
      look,
      send,
      find: ([now]) => now ?? null,
    }),
};

test.each(
  Object.keys(WAYS).flatMap((way) => [
    { way, hears: true },
    { way, hears: false },
  ]),
)("$way stays told as failed only if it isn't done (heard: $hears)", async ({ way, hears }) => {
  const server = startLostServer(hears);
  const { result } = renderHook(() => useSave("Could not save"));
  act(() => void result.current.save(async () => WAYS[way]?.(server)));
  await pass(10_000);
  expect(result.current.error).not.toBe("");
  server.line.isLost = false;
  await pass(30_000);
  expect(result.current.error === "").toBe(hears);
});

test.each(
  Object.keys(WAYS).flatMap((way) => [
    { way, tookMs: 1000 },
    { way, tookMs: 5000 },
  ]),
)(
  "$way that a slow server tells after $tookMs ms isn't told as failed",
  async ({ way, tookMs }) => {
    const server = startLostServer(false);
    server.line.isLost = false;
    const sendSlowly = async (): Promise<string> => {
      setTimeout(() => server.done.push("tea"), tookMs);
      throw new ApiError(0, "Timed out");
    };
    const { result } = renderHook(() => useSave("Could not save"));
    act(() => void result.current.save(async () => WAYS[way]?.({ ...server, send: sendSlowly })));
    await pass();
    expect(result.current.error).not.toBe("");
    await pass(10_000);
    expect(result.current.error).toBe("");
  },
);

test("what must not be done twice isn't, though the words on its failure have gone", async () => {
  const server = startLostServer(true);
  const { result } = renderHook(() => useSave("Could not save"));
  const onSaved = jest.fn();
  const press = async () => {
    act(
      () =>
        void result.current.save(
          async () => WAYS["a deed never to be done twice"]?.(server),
          onSaved,
        ),
    );
    await pass(30_000);
  };
  await press();
  server.line.isLost = false;
  await pass(30_000);
  expect(result.current.error).toBe("");
  await press();
  expect(onSaved).toHaveBeenCalledWith("tea");
  expect(server.done).toEqual(["tea"]);
});

test.each([
  ["once the server can be reached", false, ["on"]],
  ["by nobody who has moved on", true, []],
])("a switch of which nothing tells is set %s", async (_, turns, expected) => {
  const { line, answer, done } = startLostServer(false);
  const { result } = renderHook(() => useSave("Could not set"));
  const set = () => answer("on").then((value) => done.push(value));
  act(() => void result.current.save(() => answerOrAgain(set)));
  await pass();
  expect(result.current.error).not.toBe("");
  if (turns) act(() => result.current.complain(""));
  line.isLost = false;
  await pass(30_000);
  expect([done, result.current.error]).toEqual([expected, ""]);
});
