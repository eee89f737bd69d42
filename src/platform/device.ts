import { Platform } from "react-native";

/** How the phone describes its make: brand, model and fingerprint, as far as it says. */
export function deviceMake(): string {
  if (Platform.OS !== "android") return "";
  const { Brand = "", Model = "", Fingerprint = "" } = Platform.constants;
  return `${Brand} ${Model} ${Fingerprint}`;
}
