import { act, renderHook } from "@testing-library/react-native";
import { startServer } from "../../services/testing";
import { pass } from "../../ui/testing";
import { useZoneVisit } from "./use-zone-visit";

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
