/** A phone that runs the app, and whatever its user can do with it. */
import { createHostStore } from "../../src/platform/keyboard-side/testing";
import { isDialog, type ScreenSize, textOf } from "./drawn";
import { type HostModules, startEngine } from "./engine";
import { createFinger, isControl, nameOf } from "./finger";
import { createFrames } from "./frames";
import { BARS } from "./layout";
import { createNotices, type TappedNotice } from "./notices";
import { createQuestions } from "./questions";
import { createScreen } from "./screen";

const USUAL: ScreenSize = {
  ...{ width: 360, height: 800, scale: 3 },
  ...{ letters: 1, isRtl: false, side: 0 },
};
const FRAME_MS = 16;

/** The engine's own, also where a test has stopped the clock. */
const MICROTASKS = { queueMicrotask };

const safeMetrics = ({ width, height, side }: ScreenSize) => ({
  insets: { ...BARS, left: 0, right: side },
  frame: { x: 0, y: 0, width, height },
});

/** What React Native and its packages read from the phone while they start. */
function modulesFor(size: ScreenSize): Record<string, object> {
  const { width, height, scale, letters, isRtl } = size;
  const pixels = {
    width: width * scale,
    height: height * scale,
    scale,
    fontScale: letters,
    densityDpi: 160 * scale,
  };
  return {
    PlatformConstants: { getConstants: () => ({ reactNativeVersion: {}, Version: 35 }) },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
        isEdgeToEdge: true,
      }),
    },
    I18nManager: { getConstants: () => ({ isRTL: isRtl, doLeftAndRightSwapInRTL: true }) },
    NativeMicrotasksCxx: MICROTASKS,
    Appearance: { getColorScheme: () => "light" },
    RNCSafeAreaContext: {
      getConstants: () => ({ initialWindowMetrics: safeMetrics(size) }),
    },
    AppUpdate: { versionName: "1.0.0", versionCode: 1 },
    // The phone moves views by itself, and tells when they have arrived.
    NativeAnimatedModule: {
      startAnimatingNode(
        _id: number,
        _node: number,
        { frames = [], iterations, toValue }: { frames?: []; iterations: number; toValue: number },
        done: (end: object) => void,
      ) {
        if (iterations < 0) return;
        setTimeout(done, frames.length * FRAME_MS, { finished: true, value: toValue });
      },
    },
  };
}

/** What the phone of somebody remembers who is signed in and has nothing left to set up. */
export const AT_HOME = {
  onboarded: "true",
  api_base_url: "https://kiru.example",
  auth_device_key: "key",
  profile_setup_done: "true",
  interests_setup_done: "true",
  settings_json: '{"startup_dismiss_accessibility":true,"startup_dismiss_keyboard":true}',
};

export interface PhoneOptions extends Partial<ScreenSize> {
  /** A screen of the lab to begin with. */
  lab?: string;
  /** Permissions that its user has given. */
  allowed?: string[];
}

/**
 * Starts the build on a phone that remembers these texts. Its time is that of the test. What is given of
 * `SharedStorage` stands beside the store.
 */
export function startPhone(
  texts: Record<string, string> = {},
  { SharedStorage, ...modules }: HostModules = {},
  { lab, allowed = [], ...own }: PhoneOptions = {},
) {
  const size = { ...USUAL, ...own };
  const frames = createFrames();
  const complaints: string[] = [];
  const breadcrumbs: object[] = [];
  let hasEnded = false;
  const tell = (event: string, payload: unknown) =>
    run("__rctDeviceEventEmitter").emit(event, payload);
  const setInFront = (isInFront: boolean) => {
    // Android tells of changes alone.
    if (isInFront !== frames.isPaused()) return;
    tell("appStateDidChange", { app_state: isInFront ? "active" : "background" });
    frames.pause(!isInFront);
  };
  const screen = createScreen(size, frames, tell);
  const finger = createFinger(screen);
  const questions = createQuestions(tell, setInFront);
  questions.allow(...allowed);
  const notices = createNotices(tell);
  const host: HostModules = {
    ...modulesFor(size),
    ...screen.modules,
    SharedStorage: { ...createHostStore(texts), ...SharedStorage },
    ExceptionsManager: {
      // A release ends with the first of these, also when a module fails that was imported later.
      reportException: ({ isFatal }: { isFatal: boolean }) => {
        hasEnded ||= isFatal;
      },
    },
    RNSentry: {
      initNativeSdk: async () => true,
      addBreadcrumb: (breadcrumb: object) => breadcrumbs.push(breadcrumb),
    },
    ...questions.modules,
    ...notices.modules,
    ...modules,
  };

  const run = startEngine({
    host,
    manager: screen.manager,
    timers: frames.timers,
    complain: (...words) => void complaints.push(words.join(" ")),
    lab: { labScreen: lab, labMetrics: safeMetrics(size) },
  });
  // The phone draws into a surface, and each start of the app has another one.
  let surface = 1;
  const start = () => run("RN$AppRegistry").runApplication("KeyboardApp", { rootTag: surface }, 1);
  start();

  /** What can be pressed goes before what only says the same. */
  const viewsNamed = (label: string) => {
    const named = screen.views().filter((view) => nameOf(view) === label);
    if (named.length === 0) {
      const names = new Set(finger.controls().map(nameOf));
      throw new Error(`The phone shows no "${label}", but ${[...names].join(" | ")}`);
    }
    const controls = named.filter(isControl);
    return controls.length > 0 ? controls : named;
  };
  return {
    questions,
    notices,
    /** Closes the app's activity; its script goes on, as it does beside a keyboard that is in use. */
    close() {
      questions.close();
      run("RN$stopSurface")(surface);
    },
    /** Opens the app anew in the same process, by a tap on the notice if there is one. */
    reopen(notice: TappedNotice | null = null) {
      notices.startFrom(notice);
      surface += 10;
      start();
      questions.open();
    },
    /** What the app has complained about so far. */
    complaints,
    /** What goes with a crash report: whatever happened before. */
    breadcrumbs,
    /** What a native module tells the app. */
    tell,
    hasEnded: () => hasEnded,
    /** What shows, from the outermost view on. */
    views: screen.views,
    texts: () =>
      screen
        .views()
        .filter(({ view }) => view === "RCTText")
        .map(textOf),
    /** Lowers the keyboard, closes the newest dialog, or leads back where there is neither. */
    back() {
      if (screen.typing.lowerKeyboard()) return;
      const dialog = screen.views().findLast(isDialog);
      if (dialog) screen.raise(dialog, "topRequestClose");
      else tell("hardwareBackPress", null);
    },
    /** Puts the app behind the home screen, or brings it back to the front. */
    showHomeScreen(isOn: boolean) {
      finger.touchElsewhere();
      setInFront(!isOn);
      tell("appStateFocusChange", !isOn);
    },
    /** Presses what has this name, or these words, as soon as a hand can. */
    press(label: string) {
      if (frames.isPaused()) throw new Error(`Another app lies over "${label}"`);
      finger.press(() => viewsNamed(label));
    },
    /** Types into a field in place of what stood there. */
    type(label: string, text: string) {
      const [field] = viewsNamed(label);
      if (!finger.placeOf([field])) finger.bringIn(field);
      if (!finger.placeOf([field])) throw new Error(`No finger gets to "${label}"`);
      screen.typing.focus(field);
      screen.typing.write(field, text);
    },
    viewNamed: (label: string) => viewsNamed(label)[0],
    /** Where a finger can press it, if it can. */
    placeOf: (label: string) => finger.placeOf(viewsNamed(label)),
    tap: finger.tap,
    screen,
    finger,
  };
}
