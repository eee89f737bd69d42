/** The phone's build in a bare engine, with nothing around it but what a phone offers. */
import { readFileSync } from "node:fs";
import { createContext, runInContext, Script } from "node:vm";
import { createHostStore } from "../src/platform/keyboard-side/testing";
import { createNotices, type TappedNotice } from "./phone-notices";
import { createQuestions } from "./phone-questions";

/** A view as React Native hands it to the phone. */
export interface Drawn {
  view: string;
  props: Record<string, unknown>;
  /** By which the phone tells React Native what happened to the view. */
  handle: unknown;
  children: Drawn[];
}

/** On the screen, in points. */
interface Place {
  x: number;
  y: number;
}

type Dispatch = (handle: unknown, event: string, payload: object) => void;

const SIZE = { width: 390, height: 844 };
/** The phone's bar at the top, below which the app's window begins. A dialog's reaches beneath it. */
const BAR = 40;
const FRAME_MS = 16;
const PIXELS = { ...SIZE, scale: 1, fontScale: 1, densityDpi: 160 };

/** What React Native and its packages read from the phone while they start. */
const MODULES: Record<string, object> = {
  PlatformConstants: { getConstants: () => ({ reactNativeVersion: {}, Version: 35 }) },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions: { windowPhysicalPixels: PIXELS, screenPhysicalPixels: PIXELS },
    }),
  },
  NativeMicrotasksCxx: { queueMicrotask },
  Appearance: { getColorScheme: () => "light" },
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: {
        insets: { top: BAR, right: 0, bottom: 0, left: 0 },
        frame: { x: 0, y: BAR, ...SIZE },
      },
    }),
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

/** What older packages' views take besides what all do. */
const VIEW_PROPS: Record<string, object> = {
  RTCVideoView: { streamURL: "String", mirror: "boolean", objectFit: "String", zOrder: "number" },
};

/** Native modules by name; null for one that the host app lacks. */
export type HostModules = Record<string, object | null>;

/** The phone has every module that is asked for; what the others answer doesn't matter. */
function moduleNamed(name: string, host: HostModules): unknown {
  if (["__esModule", "NativePerformanceCxx"].includes(name)) return null;
  // Without an answer, each of React Native's switches stands as it does on a phone.
  if (name === "NativeReactNativeFeatureFlagsCxx") return {};
  const known = name in host ? host[name] : MODULES[name];
  if (known === null) return null;
  return new Proxy(known ?? {}, {
    get: (own, key) =>
      Reflect.get(own, key) ?? (key === "getConstants" ? () => ({}) : async () => null),
  });
}

/** Keeps what the app draws, and gives each view that wants to know its size the window's. */
function createScreen() {
  let roots: Drawn[] = [];
  let dispatch: Dispatch = () => {};
  const measured = new Set<unknown>();
  let touchCount = 0;

  const copy = (old: Drawn, children: Drawn[], props: object = {}) => ({
    ...old,
    children,
    props: { ...old.props, ...props },
  });
  const manager = {
    registerEventHandler: (handler: Dispatch) => {
      dispatch = handler;
    },
    createNode: (_tag: number, view: string, _root: number, props: object, handle: unknown) =>
      copy({ view, props: {}, handle, children: [] }, [], props),
    cloneNode: (old: Drawn) => copy(old, [...old.children]),
    cloneNodeWithNewChildren: (old: Drawn, children: Drawn[] = []) => copy(old, children),
    cloneNodeWithNewProps: (old: Drawn, props: object) => copy(old, [...old.children], props),
    cloneNodeWithNewChildrenAndProps: (old: Drawn, ...rest: [object] | [Drawn[], object]) =>
      rest.length === 1 ? copy(old, [], rest[0]) : copy(old, ...rest),
    createChildSet: () => [],
    appendChild: (parent: Drawn, child: Drawn) => parent.children.push(child),
    appendChildToSet: (set: Drawn[], child: Drawn) => set.push(child),
    completeRoot: (_root: number, set: Drawn[]) => {
      roots = set;
      for (const { handle, props } of views()) {
        if (!props.onLayout || measured.has(handle)) continue;
        measured.add(handle);
        setTimeout(() => dispatch(handle, "topLayout", { layout: { x: 0, y: 0, ...SIZE } }));
      }
    },
  };
  const views = () => withChildren(roots);

  return {
    views,
    /** Without a place on the screen each touch has its own, or two of them would be a double tap. */
    touch(view: Drawn, { x, y }: Place = { x: ++touchCount * 50, y: BAR }) {
      const isInDialog = views().some(
        (dialog) => dialog.view === "RCTModalHostView" && withChildren([dialog]).includes(view),
      );
      const pageY = isInDialog ? y : y - BAR;
      const touch = { identifier: 1, pageX: x, pageY, timestamp: Date.now() };
      const touches = { ...touch, touches: [touch], changedTouches: [touch] };
      dispatch(view.handle, "topTouchStart", touches);
      dispatch(view.handle, "topTouchEnd", { ...touches, touches: [] });
    },
    write: ({ handle }: Drawn, text: string) =>
      dispatch(handle, "topChange", { text, eventCount: 1 }),
    close: ({ handle }: Drawn) => dispatch(handle, "topRequestClose", {}),
    manager: new Proxy(manager, { get: (known, key) => Reflect.get(known, key) ?? (() => {}) }),
  };
}

function withChildren(views: Drawn[], all: Drawn[] = []): Drawn[] {
  for (const view of views) {
    all.push(view);
    withChildren(view.children, all);
  }
  return all;
}

const textOf = ({ props, children }: Drawn): string =>
  String(props.text ?? "") + children.map(textOf).join("");

/** Takes away what Node's engine has and the phone's lacks: most of `Intl`, among other things. */
const SMALLER_ENGINE = `{
  const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;
  Intl = { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales };
  for (const name of ["Atomics", "SharedArrayBuffer", "WebAssembly"]) delete globalThis[name];
}`;

let build: Script | undefined;

/** The build, with crash reports switched on as for those who live with it. All phones share what is compiled. */
function readBuild(): Script {
  build ??= new Script(
    readFileSync("dist/phone.js", "utf8").replace(
      '"sentryDsn": ""',
      '"sentryDsn": "https://key@reports.example/1"',
    ),
  );
  return build;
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

/**
 * Starts the build on a phone that remembers these texts. Its time is that of the test. What is given of
 * `SharedStorage` stands beside the store.
 */
export function startPhone(
  texts: Record<string, string> = {},
  { SharedStorage, ...modules }: HostModules = {},
) {
  const screen = createScreen();
  const complaints: string[] = [];
  const complain = (...words: unknown[]) => complaints.push(words.join(" "));
  const breadcrumbs: object[] = [];
  let hasEnded = false;
  const inPhone = (script: string) => runInContext(script, phone);
  const tell = (event: string, payload: unknown) =>
    inPhone("__rctDeviceEventEmitter").emit(event, payload);
  const questions = createQuestions(tell);
  const notices = createNotices(tell);
  const host: HostModules = {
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

  const phone = createContext({
    RN$Bridgeless: true,
    RN$registerCallableModule() {},
    // Older packages ask the phone what their views take.
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: (name: string) => ({
      NativeProps: VIEW_PROPS[name] ?? {},
    }),
    HermesInternal: { hasPromise: () => true },
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleNamed(String(name), host) }),
    nativeFabricUIManager: screen.manager,
    nativeRuntimeScheduler: {
      unstable_scheduleCallback: (_priority: number, work: () => void) => setTimeout(work),
      unstable_cancelCallback: clearTimeout,
      unstable_now: Date.now,
      unstable_shouldYield: () => false,
      unstable_requestPaint() {},
    },
    console: { log() {}, info() {}, assert() {}, warn: complain, error: complain },
    Date,
    setTimeout,
    clearTimeout,
    setInterval,
    clearInterval,
    requestAnimationFrame: (draw: (now: number) => void) =>
      setTimeout(() => draw(Date.now()), FRAME_MS),
    cancelAnimationFrame: clearTimeout,
  });
  inPhone(SMALLER_ENGINE);
  readBuild().runInContext(phone);
  // The phone draws into a surface, and each start of the app has another one.
  let surface = 1;
  const start = () =>
    inPhone("RN$AppRegistry").runApplication("KeyboardApp", { rootTag: surface }, 1);
  start();

  const viewNamed = (label: string) => {
    const view = screen.views().find(({ props }) => props.accessibilityLabel === label);
    if (!view) throw new Error(`The phone shows no "${label}"`);
    return view;
  };

  return {
    questions,
    notices,
    /** Closes the app's activity; its script goes on, as it does beside a keyboard that is in use. */
    close() {
      questions.close();
      inPhone("RN$stopSurface")(surface);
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
    /** Closes the newest dialog, or leads back where there is none. */
    back() {
      const dialog = screen.views().findLast(({ view }) => view === "RCTModalHostView");
      if (dialog) screen.close(dialog);
      else tell("hardwareBackPress", null);
    },
    /** Puts the app behind the home screen, or brings it back to the front. */
    showHomeScreen(isOn: boolean) {
      tell("appStateDidChange", { app_state: isOn ? "background" : "active" });
      tell("appStateFocusChange", !isOn);
    },
    press: (label: string, place?: Place) => screen.touch(viewNamed(label), place),
    type: (label: string, text: string) => screen.write(viewNamed(label), text),
    /** For who has chosen among the views. */
    touch: screen.touch,
    write: screen.write,
  };
}
