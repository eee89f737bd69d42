import { act, render, screen } from "@testing-library/react-native";
import { tellLineBack } from "../../../platform/app-life/line";
import type { ZoneReplay } from "../../../services/rooms/zone-replay";
import { button, pass, press } from "../../../ui/testing";
import { ZoneRecordingPlayer } from "./ZoneRecordingPlayer";

const OLD = "https://kiru.example/old.webm";
const FRESH = "https://kiru.example/fresh.webm";

const whole = (url: string): ZoneReplay => ({
  zoneId: "7",
  zoneName: "Window seat",
  url,
  messages: [
    { at: 4, name: "Ana", text: "hi" },
    { at: 4, name: "Ana", text: "hi" },
  ],
  people: [{ at: 0, kind: "join", userId: "1", name: "Ana", isHost: true, isSpeaker: false }],
  fights: [],
});
const message = (url: string) => ({ zoneId: "7", url, messages: [] });
const video = () => screen.UNSAFE_getByProps({ controls: true }).props;

test("chat and people follow the video, also backwards", async () => {
  const loadReplay = async () => whole(FRESH);
  render(<ZoneRecordingPlayer recording={message("")} loadReplay={loadReplay} />);
  expect(screen.getByText("On its way")).toBeOnTheScreen();
  await press("Play recording");
  expect(screen.getByText("Window seat · 1")).toBeOnTheScreen();
  act(() => video().onProgress({ currentTime: 5 }));
  expect(screen.getAllByText("Ana hi")).toHaveLength(2);
  act(() => video().onProgress({ currentTime: 1 }));
  expect(screen.queryByText("Ana hi")).toBeNull();
});

test("a signed address that has run out gives way to a fresh one, but never while it plays", async () => {
  let answer = (_: ZoneReplay) => {};
  const loadReplay = () => new Promise<ZoneReplay>((resolve) => (answer = resolve));
  render(<ZoneRecordingPlayer startPlaying recording={message(OLD)} loadReplay={loadReplay} />);
  await act(async () => answer(whole(FRESH)));
  expect(video().source.uri).toBe(OLD);
  act(() => video().onError());
  await press("Play recording");
  expect(video().source.uri).toBe(FRESH);
  act(() => video().onError());
  await pass();
  expect(screen.getByText("Could not play")).toBeOnTheScreen();
  // The thread has been open for longer than an address lasts.
  await act(async () => answer(whole(`${FRESH}?later`)));
  expect(button("Play recording")).toBeOnTheScreen();
});

test("without a network a recording waits for one, and can then be played", async () => {
  const loadReplay = jest.fn(async () => whole(FRESH));
  loadReplay.mockRejectedValueOnce(new TypeError("Network request failed"));
  render(<ZoneRecordingPlayer recording={message("")} loadReplay={loadReplay} />);
  await pass(2000);
  await press("Play recording");
  act(() => video().onError());
  await pass();
  expect(screen.getByText("Could not play")).toBeOnTheScreen();
  act(() => tellLineBack());
  expect(button("Play recording")).toBeOnTheScreen();
});
