import { I18nManager } from "react-native";

/** Whether rows start at the right edge. Layout follows by itself; drawings that point do not. */
export function isRightToLeft(): boolean {
  return I18nManager.isRTL;
}
