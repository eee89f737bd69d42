/** The phone's build in a bare engine, with nothing around it but what a phone offers. */
import { readFileSync } from "node:fs";
import { createContext, runInContext, Script } from "node:vm";
import type { Frames } from "./frames";

/** Native modules by name; null for one that the host app lacks. */
export type HostModules = Record<string, object | null>;

/** The phone has every module that is asked for; what the others answer doesn't matter. */
function moduleNamed(name: string, host: HostModules): unknown {
  if (["__esModule", "NativePerformanceCxx"].includes(name)) return null;
  // Without an answer, each of React Native's switches stands as it does on a phone.
  if (name === "NativeReactNativeFeatureFlagsCxx") return {};
  const known = host[name];
  if (known === null) return null;
  return new Proxy(known ?? {}, {
    get: (own, key) =>
      Reflect.get(own, key) ?? (key === "getConstants" ? () => ({}) : async () => null),
  });
}

/** What older packages' views take besides what all do. */
const VIEW_PROPS: Record<string, object> = {
  RTCVideoView: { streamURL: "String", mirror: "boolean", objectFit: "String", zOrder: "number" },
};

/** The phone's steady clock (`JSRuntimeBindings.cpp`): whoever sets the other one leaves it alone. */
const steadyNow = () => performance.now();

/** By these names React Native looks for the phone's own side. */
const nativeSide = (host: HostModules, manager: object) => ({
  RN$Bridgeless: true,
  RN$registerCallableModule() {},
  // Older packages ask the phone what their views take.
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: (name: string) => ({
    NativeProps: VIEW_PROPS[name] ?? {},
  }),
  HermesInternal: { hasPromise: () => true },
  nativePerformanceNow: steadyNow,
  nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleNamed(String(name), host) }),
  nativeFabricUIManager: manager,
  nativeRuntimeScheduler: {
    unstable_scheduleCallback: (_priority: number, work: () => void) => setTimeout(work),
    unstable_cancelCallback: clearTimeout,
    unstable_now: steadyNow,
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
  },
});

/** Takes away what Node's engine has and the phone's lacks: most of `Intl`, among other things. */
const SMALLER_ENGINE = `{
  const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;
  Intl = { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales };
  for (const name of ["Atomics", "SharedArrayBuffer", "WebAssembly"]) delete globalThis[name];
}`;

/** What a build for phones leaves out, or has from elsewhere: crash reports, and the lab's screens. */
const CHANGES: [RegExp, string][] = [
  [/"sentryDsn": ".*"/, '"sentryDsn": "https://key@reports.example/1"'],
  [
    /pageParameter = _name => null/,
    "pageParameter = (name) => ({ screen: labScreen })[name] ?? null",
  ],
  [/labSafeMetrics = \(\) => \(/, "labSafeMetrics = () => (labMetrics ?? "],
];

let build: Script | undefined;

/** All phones share what is compiled. */
function readBuild(): Script {
  build ??= new Script(
    CHANGES.reduce(
      (script, [from, to]) => {
        if (!from.test(script)) throw new Error(`The phone's build has no ${from}`);
        return script.replace(from, to);
      },
      readFileSync("dist/phone.js", "utf8"),
    ),
  );
  return build;
}

/** A screen of the lab to begin with, and how much of the phone's screen is free. */
interface Lab {
  labScreen?: string;
  labMetrics: object;
}

interface Phone {
  host: HostModules;
  /** Whom React Native asks for views. */
  manager: object;
  timers: Frames["timers"];
  complain: (...words: unknown[]) => void;
  lab: Lab;
}

/** Loads the build, and gives a way to run more within it. */
export function startEngine({ host, manager, timers, complain, lab }: Phone) {
  const engine = createContext({
    ...nativeSide(host, manager),
    console: { log() {}, info() {}, assert() {}, warn: complain, error: complain },
    Date,
    ...timers,
    ...{ __KIRU_UI_LAB__: lab.labScreen !== undefined, ...lab },
  });
  runInContext(SMALLER_ENGINE, engine);
  readBuild().runInContext(engine);
  return (script: string) => runInContext(script, engine);
}
