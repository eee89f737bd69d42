import { act, renderHook } from "@testing-library/react-native";
import { pass } from "../../../ui/testing";
import { useLiveRecord } from "./use-live-record";

let mockIsActive = true;
let mockTell = (_isActive: boolean) => {};
jest.mock("../../../platform/app-life/app-state", () => ({
  isAppActive: () => mockIsActive,
  onAppActive: (hear: (isActive: boolean) => void) => {
    mockTell = hear;
    return () => {};
  },
}));
const turnApp = (isActive: boolean) =>
  act(() => {
    mockIsActive = isActive;
    mockTell(isActive);
  });

test("answers that contradict each other are asked for no more often", async () => {
  let phase = "live";
  const read = jest.fn(async () => {
    phase = phase === "live" ? "open" : "live";
    await new Promise<void>((done) => setTimeout(done, 30));
    return phase;
  });
  renderHook(() => useLiveRecord("open", read, (phase) => (phase === "live" ? 1000 : 5000)));
  for (let step = 0; step < 115; step += 1) await pass(100);
  // At once, then after five seconds, one, and five again.
  expect(read).toHaveBeenCalledTimes(4);
});

test("an answer that finds the app away is the last one until the user is back", async () => {
  const answers: ((phase: string) => void)[] = [];
  const read = () => new Promise<string>((answer) => void answers.push(answer));
  const every = (phase: string) => (phase === "live" ? 1000 : 4000);
  const { result } = renderHook(() => useLiveRecord("open", read, every));
  turnApp(false);
  answers[0]?.("live");
  await pass(5000);
  expect(result.current.value).toBe("live");
  expect(answers).toHaveLength(1);

  turnApp(true);
  answers[1]?.("live");
  await pass(1000);
  expect(answers).toHaveLength(3);
});
