import { act, renderHook } from "@testing-library/react-native";
import { holdCalls, loseAnswer, startServer } from "../../services/testing";
import { pass } from "../../ui/testing";
import { createZone } from "../core/clients/zones-client";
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
  const [, tellLeft] = ["/host/", "/leave/"].map((call) => holdCalls("POST", call));
  act(() => result.current.giveHost(other));
  act(() => result.current.leave());
  await pass(100);
  expect(result.current).toMatchObject({ view: "inside", busy: "leave" });
  act(() => result.current.leave());
  await pass(100);
  expect(result.current.view).toBe("lobby");

  // What the server says of it then closes no other zone.
  const next = await createZone(session, "quiz-night", "Next", "blink");
  act(() => result.current.open(next));
  tellLeft?.();
  await pass(1000);
  expect(result.current.zone?.id).toBe(next.id);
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
