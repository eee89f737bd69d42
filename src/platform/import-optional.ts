import { TurboModuleRegistry } from "react-native";

/**
 * Imports a package that works through native modules which a host app may lack; fails then. They are
 * looked for first: in a release no import fails, the whole app ends when a module can't start.
 */
export async function importOptional<Package>(
  nativeModules: readonly string[],
  load: () => Promise<Package>,
): Promise<Package> {
  const missing = nativeModules.find((name) => !TurboModuleRegistry.get(name));
  if (missing) throw new Error(`The host app has no ${missing}`);
  return load();
}
