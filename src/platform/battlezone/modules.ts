import { NativeEventEmitter, NativeModules } from "react-native";
import type { BattleZoneModule, BattleZoneModules } from "./modules.types";

export const battleZoneModule = <M extends BattleZoneModule>(
  name: M,
): Partial<BattleZoneModules[M]> | undefined => NativeModules[name] ?? undefined;

/** Listens to an event of a module that is there; the answer ends it. */
export function hearBattleZone(
  name: BattleZoneModule,
  event: string,
  hear: (payload: unknown) => void,
): () => void {
  const subscription = new NativeEventEmitter(NativeModules[name]).addListener(event, hear);
  return () => subscription.remove();
}
