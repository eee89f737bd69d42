import { act, renderHook } from "@testing-library/react-native";
import { holdCalls, loseAnswer, startServer } from "../../services/testing";
import { pass } from "../../ui/testing";
import { useZoneVisit } from "./use-zone-visit";

test("who is out is told so, also when the server's answer was lost", async () => {
  const { session } = startServer();
  const { result } = renderHook(() => useZoneVisit(session, "quiz-night", "who-blinks-first"));
  await pass(100);
  act(() => result.current.enter());
  await pass(100);
  expect(result.current.view).toBe("inside");
  loseAnswer("POST", "/leave/");
  act(() => result.current.leave());
  await pass(100);
  expect(result.current).toMatchObject({ view: "lobby", error: "" });
});

test("who leaves waits for no host to be named, and by the second press for no answer", async () => {
  const { session } = startServer();
  const { result } = renderHook(() => useZoneVisit(session, "quiz-night", "who-blinks-first"));
  await pass(100);
  act(() => result.current.enter());
  await pass(100);
  const other = result.current.zone?.people.find(({ is_you }) => !is_you);
  if (!other) throw new Error("Nobody else is here");
  for (const call of ["/host/", "/leave/"]) holdCalls("POST", call);
  act(() => result.current.giveHost(other));
  act(() => result.current.leave());
  await pass(100);
  expect(result.current).toMatchObject({ view: "inside", busy: "leave" });
  act(() => result.current.leave());
  await pass(100);
  expect(result.current.view).toBe("lobby");
});

test("a microphone that was switched on at one zone's door stays closed in the next", async () => {
  const { session } = startServer();
  const { result } = renderHook(() => useZoneVisit(session, "quiz-night", "who-blinks-first"));
  const visit = () => result.current;
  const step = async (go: () => void) => {
    act(go);
    await pass(100);
  };
  await pass(100);
  await step(() => visit().enter(true));
  expect(visit()).toMatchObject({ view: "inside", startMic: true });
  await step(() => visit().leave());
  await step(() => visit().create([], "Second round", "blink", () => {}));
  expect(visit()).toMatchObject({ view: "inside", startMic: false });
});
