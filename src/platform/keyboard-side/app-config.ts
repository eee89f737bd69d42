import { NativeModules } from "react-native";

interface NativeAppConfig {
  playStore?: unknown;
  showRoomNotice?: (title: string, body: string, link: string) => void;
}

const native = (): NativeAppConfig | undefined => NativeModules.AppConfig;

/** Whether this build came from the app store; one that was side-loaded updates itself. */
export const isPlayStoreBuild = () => native()?.playStore === true;

/** Shows a notice of the phone's own; where the host app can't, nothing shows. */
export const showRoomNotice = (title: string, body: string, link: string) =>
  native()?.showRoomNotice?.(title, body, link);
