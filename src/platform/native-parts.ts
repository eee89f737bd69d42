import { TurboModuleRegistry } from "react-native";

/**
 * Whether the host app has these native modules. Whatever it may lack is asked for before the package
 * that needs it is first used: no import fails in a release, the whole app ends instead.
 */
export const hasNativeParts = (...names: string[]): boolean =>
  names.every((name) => TurboModuleRegistry.get(name) !== null);
