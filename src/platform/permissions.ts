import { NativeModules, PermissionsAndroid, Platform } from "react-native";
import type { Permission, PermissionAnswer, Rationale, RequestAnswer } from "./permissions.types";

const { PERMISSIONS, RESULTS } = PermissionsAndroid;

const NAMES = {
  microphone: PERMISSIONS.RECORD_AUDIO,
  location: PERMISSIONS.ACCESS_COARSE_LOCATION,
  camera: PERMISSIONS.CAMERA,
  notifications: PERMISSIONS.POST_NOTIFICATIONS,
  sms: PERMISSIONS.READ_SMS,
  calendar: PERMISSIONS.READ_CALENDAR,
  calendarChanges: PERMISSIONS.WRITE_CALENDAR,
} as const;

/** Android 13 is the first that asks before it shows notices. */
const NOTICES_ASK_FROM = 33;

const needsNoAnswer = (permission: Permission) =>
  permission === "notifications" && Number(Platform.Version) < NOTICES_ASK_FROM;

/** Whether a permission is given now; asks nobody. */
export const hasPermission = async (permission: Permission): Promise<boolean> =>
  needsNoAnswer(permission) || PermissionsAndroid.check(NAMES[permission]);

/** Nobody reads and waves away a question in less. */
const QUICKEST_ANSWER_MS = 1000;

/** Asks the user for a permission, after the reasons where the phone thinks them needed. */
export async function askPermission(
  permission: Permission,
  rationale?: Rationale,
): Promise<RequestAnswer> {
  if (needsNoAnswer(permission)) return RESULTS.GRANTED;
  const name = NAMES[permission];
  const willAskAgain = await wasRefusedOnce(name);
  const start = Date.now();
  const answer = await PermissionsAndroid.request(name, rationale);
  // Android says the same after a second refusal, after a question that was waved away, and when it
  // has shown none.
  const wasAsked = willAskAgain || Date.now() - start >= QUICKEST_ANSWER_MS;
  return answer === RESULTS.NEVER_ASK_AGAIN && !wasAsked ? "not_asked" : answer;
}

/** Android wants an app to explain itself after the first refusal, and after no other. */
const wasRefusedOnce = async (name: string): Promise<boolean> =>
  (await NativeModules.PermissionsAndroid?.shouldShowRequestPermissionRationale(name)) === true;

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
