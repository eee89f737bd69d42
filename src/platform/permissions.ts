import { NativeModules, PermissionsAndroid, Platform } from "react-native";
import { askByAlert } from "./alert";
import { inFront } from "./app-life/app-return";
import { isAppFocused, onAppFocus } from "./app-life/app-state";
import { answerOr } from "./native-answer";
import { createQuestions, whilePhoneAsks } from "./permission-questions";
import type { Permission, PermissionAnswer, RequestAnswer } from "./permissions.types";
import { steadyNow } from "./steady-clock";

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
  needsNoAnswer(permission) || answerOr(false, PermissionsAndroid.check(NAMES[permission]));

async function wasRefusedOnce(permission: Permission): Promise<boolean> {
  await inFront();
  const phone = NativeModules.PermissionsAndroid;
  return answerOr(false, phone?.shouldShowRequestPermissionRationale(NAMES[permission]));
}

/** Nobody reads and waves away a question in less. */
const QUICKEST_ANSWER_MS = 1000;

async function request(permission: Permission): Promise<RequestAnswer> {
  if (needsNoAnswer(permission)) return RESULTS.GRANTED;
  const willAskAgain = await wasRefusedOnce(permission);
  const start = steadyNow();
  const answer = await whilePhoneAsks(() =>
    unlessLost<RequestAnswer>(PermissionsAndroid.request(NAMES[permission]), "lost"),
  );
  // Android says the same after a second refusal, after a question that was waved away, and when it
  // has shown none.
  const wasAsked = willAskAgain || steadyNow() - start >= QUICKEST_ANSWER_MS;
  return answer === RESULTS.NEVER_ASK_AGAIN && !wasAsked ? "not_asked" : answer;
}

async function requestAll(
  permissions: readonly Permission[],
): Promise<Partial<Record<Permission, PermissionAnswer>>> {
  await inFront();
  const names = permissions.map((permission) => NAMES[permission]);
  const answers = await whilePhoneAsks(() =>
    unlessLost<Partial<Record<string, PermissionAnswer>>>(
      PermissionsAndroid.requestMultiple(names),
      {},
    ),
  );
  return Object.fromEntries(
    permissions.map((permission) => [permission, answers[NAMES[permission]]]),
  );
}

export const { askPermission, askAnew, askUnlessPutOff, forgetPutOff, askPermissions } =
  createQuestions({
    wasRefusedOnce,
    agreesTo: (reasons) => unlessLost(askByAlert(reasons), false),
    request,
    requestAll,
  });

/** An answer comes together with the user's return. */
const LATEST_ANSWER_MS = 1000;

/**
 * A question that is closed together with the app's activity is never answered. The script can outlive that:
 * when the user is back and nothing is open, nobody waits any longer.
 */
async function unlessLost<Answer>(answer: Promise<Answer>, otherwise: Answer): Promise<Answer> {
  let stop = () => {};
  const lost = new Promise<Answer>((resolve) => {
    let patience: ReturnType<typeof setTimeout> | undefined;
    const stopWatching = onAppFocus(() => {
      clearTimeout(patience);
      patience = setTimeout(() => isAppFocused() && resolve(otherwise), LATEST_ANSWER_MS);
    });
    stop = () => {
      clearTimeout(patience);
      stopWatching();
    };
  });
  return Promise.race([answer, lost]).finally(stop);
}
