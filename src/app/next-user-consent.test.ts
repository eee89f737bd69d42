/** What somebody agrees to on a phone is their own word: whoever uses the phone next is asked anew. */
import { waitFor } from "@testing-library/react-native";
import { NativeModules, PermissionsAndroid } from "react-native";
import { readMe, setCalendar, setSms } from "../assistant/assistant-client";
import { PHONE_SOURCES, turnSource } from "../assistant/connections/phone-sources";
import { currentWhere } from "../assistant/phone/current-where";
import { refreshPaymentTexts } from "../assistant/phone/payment-texts";
import { refreshCalendar } from "../assistant/phone/phone-calendar";
import { pendingGrantSteps } from "../onboarding/startup-grants";
import { grantsOfStep } from "../onboarding/wizard-step";
import * as alert from "../platform/alert";
import { storeSession } from "../services/account/signed-in";
import { patchUserConfig } from "../services/configuration/config-client";
import { refreshUserConfig } from "../services/configuration/user-config-refresh";
import { CONSENT_KEYS } from "../services/grants/consents";
import { checkGrant, enableChatCapture } from "../services/grants/grants";
import type { Session } from "../services/http/session";
import { ownTexts } from "../services/shared-store/testing";
import { holdCalls } from "../services/testing";
import { finishLogin, signOut } from "./session";
import { signedInPhone } from "./testing";

const askByAlert = jest.spyOn(alert, "askByAlert");

/** A phone on which everything is allowed, with somebody in it. */
function phone() {
  const own = signedInPhone("asha@kiru.example");
  const { module, stored, shell, session, controls } = own;
  shell.config.change({ api_base_url: session.apiBaseUrl, auth_device_key: session.deviceKey });
  module.isChatCaptureEnabled.mockResolvedValue(true);
  module.isCustomImeEnabled.mockResolvedValue(true);
  module.isCustomImeSelected.mockResolvedValue(true);
  module.refreshSuggestPlace.mockImplementation(async () => {
    stored.set("suggest_place", "Indiranagar");
    return "Indiranagar";
  });
  jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(true);
  jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("granted");
  NativeModules.SmsLedger = {
    readCandidates: async () => [{ fingerprint: "sms:1", body: "Rs.20.00 debited" }],
  };
  NativeModules.CalendarEvents = {
    readEvents: async () => [{ fingerprint: "1", title: "Tea" }],
  };
  const uploads = () =>
    controls
      .requests()
      .filter(({ path }) => /\/assistant\/(ledger|calendar\/events)$/.test(path))
      .map(({ path }) => path.split("/").at(-1));
  return { ...own, uploads };
}

/** Sends what may be sent, and says what that was. */
async function sends(session: Session) {
  const [texts, calendar] = [await refreshPaymentTexts(session), await refreshCalendar(session)];
  return { texts, calendar, ...(await currentWhere("restaurants near me")) };
}

test("the next user's chats, texts, calendar and place stay on the phone until they agree", async () => {
  const { shell, session, signIn, stored, uploads } = phone();
  await enableChatCapture();
  for (const source of Object.values(PHONE_SOURCES)) await turnSource(true, source, session);
  expect(await sends(session)).toEqual({ texts: "ready", calendar: "ready", place: "Indiranagar" });

  // Zoya has all of it on, from her own phone.
  const otherPhone = signIn("zoya@kiru.example");
  await Promise.all([setSms(otherPhone, true), setCalendar(otherPhone, true)]);
  await patchUserConfig(otherPhone, { chat_capture_enabled: true });
  await signOut(shell);
  const next = signIn("zoya@kiru.example");
  await storeSession(next);
  await finishLogin(shell, next);
  await refreshUserConfig(next);

  const sent = uploads().length;
  askByAlert.mockResolvedValue(false);
  expect(await sends(next)).toEqual({ texts: "denied", calendar: "denied" });
  expect(askByAlert).toHaveBeenCalledTimes(1);
  expect(uploads()).toHaveLength(sent);
  expect(stored.get("chat_capture_enabled")).toBe("false");
  expect((await pendingGrantSteps()).flatMap(grantsOfStep)).toEqual(["accessibility"]);

  // Her own presses are enough: the phone allows it all already.
  expect(await enableChatCapture()).toBe(true);
  expect(await pendingGrantSteps()).toEqual([]);
  await turnSource(true, PHONE_SOURCES.texts, next);
  askByAlert.mockResolvedValue(true);
  expect(await sends(next)).toEqual({ texts: "ready", calendar: "denied", place: "Indiranagar" });
});

test("a failure that comes when somebody else is in agrees to nothing for them", async () => {
  const { shell, session, signIn, controls, stored } = phone();
  await turnSource(true, PHONE_SOURCES.texts, session);
  const letGo = holdCalls("POST", "/api/v1/assistant/sms");
  controls.answerNext({ path: "/api/v1/assistant/sms", status: 503 });
  const turningOff = turnSource(false, PHONE_SOURCES.texts, session).catch(() => {});
  await waitFor(() => expect(ownTexts(stored).app_texts_agreed).toBe("false"));
  await signOut(shell);
  await storeSession(signIn("leo@kiru.example"));
  letGo();
  await turningOff;
  expect(ownTexts(stored).app_texts_agreed).toBe("false");
});

test("what is turned off here stays so, though another phone turns it on again", async () => {
  const { session, signIn } = phone();
  await turnSource(true, PHONE_SOURCES.texts, session);
  await turnSource(false, PHONE_SOURCES.texts, session);
  await setSms(signIn("asha@kiru.example"), true);
  expect((await readMe(session)).sms_enabled).toBe(true);
  expect(await refreshPaymentTexts(session)).toBe("denied");
});

test("who was in before the app kept their word isn't asked anew", async () => {
  const { session, stored } = phone();
  stored.set("chat_capture_enabled", "true");
  expect(CONSENT_KEYS.filter((key) => stored.has(key) || key in ownTexts(stored))).toEqual([
    "chat_capture_enabled",
  ]);
  expect(await checkGrant("accessibility")).toBe(true);
  expect(await sends(session)).toEqual({ texts: "ready", calendar: "ready", place: "Indiranagar" });
});
