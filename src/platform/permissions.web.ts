/*
 * Plays a phone's permissions in the browser: the app draws the questions itself and remembers the
 * answers. createQuestions puts requests in turn and shows the app's reasons first where they are
 * due; request then looks up the remembered answer, asks if need be and stores the new one. What
 * is stored decides how the next request goes, so a refusal leads from "denied" to
 * "never_ask_again" and from there to no question at all.
 */
import { askByAlert } from "./alert";
import { coverApp } from "./app-life/app-state";
import { createQuestions, whilePhoneAsks } from "./permission-questions";
import type { Permission, PermissionAnswer, RequestAnswer } from "./permissions.types";
import { createRemembered } from "./remembered";
import { askSystem } from "./system";

/** What the user has answered so far. */
export const permissionAnswers = createRemembered<Partial<Record<Permission, PermissionAnswer>>>(
  "permissions",
  {},
);

const PLAIN_QUESTIONS: Record<Permission, string> = {
  microphone: "Allow KIRU ZOLT to record audio?",
  location: "Allow KIRU ZOLT to access this device's approximate location?",
  camera: "Allow KIRU ZOLT to take pictures and record video?",
  notifications: "Allow KIRU ZOLT to send you notifications?",
  sms: "Allow KIRU ZOLT to read your SMS messages?",
  calendar: "Allow KIRU ZOLT to access your calendar?",
  calendarChanges: "Allow KIRU ZOLT to add events to your calendar?",
};

export async function hasPermission(permission: Permission): Promise<boolean> {
  // What was never asked has no entry, and counts as not given.
  return permissionAnswers.get()[permission] === "granted";
}

async function request(permission: Permission): Promise<Exclude<RequestAnswer, "lost">> {
  const known = permissionAnswers.get()[permission];
  if (known === "granted") return known;
  if (known === "never_ask_again") return "not_asked";
  return whilePhoneAsks(async () => {
    // On a phone it is an app of its own, behind which this one is in the background.
    coverApp("permission question", true);
    const button = await askSystem({
      title: PLAIN_QUESTIONS[permission],
      message: "",
      buttons: ["Allow", "Don't allow"],
    });
    // As on a phone, the second refusal is for good.
    const refusal = known === "denied" ? "never_ask_again" : "denied";
    // The first button is 0, and any other result is a refusal. After "denied", a 1 here gives
    // "never_ask_again", and the next request "not_asked".
    const answer = button === 0 ? "granted" : refusal;
    permissionAnswers.set({ ...permissionAnswers.get(), [permission]: answer });
    coverApp("permission question", false);
    return answer;
  });
}

async function requestAll(permissions: readonly Permission[]) {
  const answers: Partial<Record<Permission, PermissionAnswer>> = {};
  for (const permission of permissions) {
    const answer = await request(permission);
    // A joint answer has no "not_asked", so an earlier refusal for good is told as what it is.
    answers[permission] = answer === "not_asked" ? "never_ask_again" : answer;
  }
  return answers;
}

export const { askPermission, askAnew, askUnlessPutOff, forgetPutOff, askPermissions } =
  createQuestions({
    // After a refusal for good this is false, so no reasons are shown for a question that won't
    // come.
    wasRefusedOnce: async (permission) => permissionAnswers.get()[permission] === "denied",
    agreesTo: askByAlert,
    request,
    requestAll,
  });
