import { AppState, DeviceEventEmitter, NativeModules } from "react-native";
import type { NativeEvents } from "./keyboard-side/native-events.types";
import { createHostStore } from "./keyboard-side/testing";

/** Stands in for the keyboard's side in tests: its store, its grants and its events. */
export function fakeKeyboardSide(texts: Record<string, string> = {}) {
  const { stored, getItem, setItem, getAll } = createHostStore(texts);
  const module = {
    getItem: jest.fn(getItem),
    setItem: jest.fn(setItem),
    getAll: jest.fn(getAll),
    isChatCaptureEnabled: jest.fn(async () => false),
    isCustomImeEnabled: jest.fn(async () => false),
    isCustomImeSelected: jest.fn(async () => false),
    openAccessibilitySettings: jest.fn(async () => {}),
    openFlorisSettings: jest.fn(async () => {}),
    showInputMethodPicker: jest.fn(async () => {}),
    prepareGrantReturn: jest.fn(async () => {}),
    refreshSuggestPlace: jest.fn(async () => ""),
    addListener: () => {},
    removeListeners: () => {},
  };
  NativeModules.SharedStorage = module;
  return {
    module,
    stored,
    raise<E extends keyof NativeEvents>(event: E, payload: NativeEvents[E]) {
      DeviceEventEmitter.emit(event, payload);
    },
  };
}

/** A build without the keyboard. */
export function removeKeyboardSide() {
  NativeModules.SharedStorage = undefined;
}

/** Brings the user back from another app. */
export async function comeBack(): Promise<void> {
  const listening = jest.mocked(AppState.addEventListener).mock.calls;
  for (const [event, hear] of listening) if (event === "change") hear("active");
  await new Promise(jest.requireActual("timers").setImmediate);
}

/** Stands in for the speech recogniser of browsers: the test says what it hears. */
export class FakeRecogniser {
  static latest: FakeRecogniser;
  onresult?: ((event: object) => void) | null;
  onerror?: (() => void) | null;
  onend?: (() => void) | null;
  start = jest.fn();
  stop = jest.fn();
  constructor() {
    FakeRecogniser.latest = this;
  }
  hear(...words: string[]) {
    this.onresult?.({ results: words.map((transcript) => [{ transcript }]) });
  }
}

/** Stands in for what the host app brings for Vazuva Vive: its calls in their order, and its events. */
export function fakeBattleZone() {
  const calls: string[] = [];
  const logged =
    (name: string) =>
    (...values: unknown[]) => {
      calls.push([name, ...values].join(" "));
    };
  const emitter = { addListener() {}, removeListeners() {} };
  const modules = {
    BattleZoneLandmarker: { ...emitter, start: logged("start"), stop: logged("stop") },
    BattleZoneFrameTap: {
      ...emitter,
      setCopying: logged("copying"),
      setDetecting: logged("detecting"),
    },
    BattleZoneSpeak: { say: logged("say"), stop: logged("silence") },
    BattleZoneAwake: { acquire: logged("acquire"), release: logged("release") },
  };
  Object.assign(NativeModules, modules);
  return {
    modules,
    /** What was called since the last time this was asked. */
    calls: () => calls.splice(0),
    /** Says what the detector found in a picture. */
    detect: (payload: unknown) => DeviceEventEmitter.emit("BattleZoneDetect", payload),
    track: { kind: "video", _setVideoEffect: logged("effect") },
  };
}
