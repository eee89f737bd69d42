import { PermissionsAndroid, Platform } from "react-native";
import type { Permission, PermissionAnswer, Rationale } from "./permissions.types";

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

const NAMES = {
  microphone: PERMISSIONS.RECORD_AUDIO,
  location: PERMISSIONS.ACCESS_COARSE_LOCATION,
  camera: PERMISSIONS.CAMERA,
  notifications: PERMISSIONS.POST_NOTIFICATIONS,
  sms: PERMISSIONS.READ_SMS,
  calendar: PERMISSIONS.READ_CALENDAR,
} as const;

/** Android 13 is the first that asks before it shows notices. */
const NOTICES_ASK_FROM = 33;

const needsNoAnswer = (permission: Permission) =>
  permission === "notifications" && Number(Platform.Version) < NOTICES_ASK_FROM;

/** Whether a permission is given now; asks nobody. */
export const hasPermission = async (permission: Permission): Promise<boolean> =>
  needsNoAnswer(permission) || PermissionsAndroid.check(NAMES[permission]);

/** Asks the user for a permission, after the reasons where the phone thinks them needed. */
export const askPermission = async (
  permission: Permission,
  rationale?: Rationale,
): Promise<PermissionAnswer> =>
  needsNoAnswer(permission)
    ? RESULTS.GRANTED
    : PermissionsAndroid.request(NAMES[permission], rationale);

/** Asks for several permissions in one go. */
export async function askPermissions<P extends Permission>(
  permissions: readonly P[],
): Promise<Record<P, PermissionAnswer>> {
  const answers = await PermissionsAndroid.requestMultiple(
    permissions.map((permission) => NAMES[permission]),
  );
  return Object.fromEntries(
    permissions.map((permission) => [permission, answers[NAMES[permission]]]),
  ) as Record<P, PermissionAnswer>;
}
