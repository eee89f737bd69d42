import { NativeModules, Platform } from "react-native";
import { constantOf, type WithConstants } from "../constant-of";
import { quietly } from "../quietly";

interface NativeAppConfig extends WithConstants<{ playStore: unknown }> {
  showRoomNotice?: (title: string, body: string, link: string) => unknown;
}

const native = (): NativeAppConfig | undefined => NativeModules.AppConfig;

/** Whether this build came from the app store; one that was side-loaded updates itself. */
export const isPlayStoreBuild = () => constantOf(native(), "playStore") === true;

/** Android 13 is the first with that lock. */
const LOCKS_FROM = 33;

/** Whether Android may lock accessibility, as it does in apps from a file until their user allows it. */
export const mayLockAccessibility = () =>
  !isPlayStoreBuild() && Number(Platform.Version) >= LOCKS_FROM;

/** Shows a notice of the phone's own; where the host app can't, nothing shows. */
export const showRoomNotice = (title: string, body: string, link: string) =>
  quietly(() => native()?.showRoomNotice?.(title, body, link));
