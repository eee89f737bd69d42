/*
 * Plays 40 random steps per seed against a test server and checks that uploads match what the
 * chips show. The dice decide steps, waits and permissions, so a seed that fails can be run again.
 * During the walk, isOff holds what the user has turned off here, and the wrapped fetch notes each
 * upload that goes out in spite of it. After the walk the assistant is opened afresh, and its
 * state and uploads are compared with the server's flags and this phone's consent.
 */
import { act, renderHook } from "@testing-library/react-native";
import { AppState, NativeModules, PermissionsAndroid } from "react-native";
import { fakeKeyboardSide } from "../../platform/testing";
import { hasAgreed } from "../../services/grants/consents";
import { dice, slowNetwork, startServer, walkSeeds } from "../../services/testing";
import { pass } from "../../ui/testing";
import { readMe } from "../assistant-client";
import { createConversation } from "../conversation";
import { searchDeliveryTexts } from "../phone/payment-texts";
import { refreshCalendar } from "../phone/phone-calendar";
import { useConnections } from "./use-connections";

const texts = Array.from({ length: 90 }, (_, at) => ({
  fingerprint: `sms:${at}`,
  body: "Rs.20.00 debited",
}));

/**
 * The user presses chips, asks, leaves and comes back, while calls are slow or lost, and their other phone
 * turns things on and off too. What was turned off here stays so, whatever the other one does.
 */
test.each(walkSeeds())("walk %i uploads what shows as on, and nothing else", async (seed) => {
  const roll = dice(seed);
  const { session, signIn } = startServer();
  const otherPhone = signIn("asha@kiru.example");
  // Taken before fetch is wrapped below, so the other phone's calls skip the slow network and
  // aren't counted as uploads of this one.
  const reachServer = jest.mocked(globalThis.fetch).getMockImplementation();
  const turnThere = (what: "sms" | "calendar", enabled: boolean) =>
    reachServer?.(`${session.apiBaseUrl}/api/v1/assistant/${what}`, {
      method: "POST",
      headers: {
        Authorization: `Bearer ${otherPhone.deviceKey}`,
        "Content-Type": "application/json",
      },
      body: JSON.stringify({ enabled }),
    });
  fakeKeyboardSide();
  const conversation = createConversation();
  const { state } = conversation.connected;
  const hearing = jest.spyOn(AppState, "addEventListener").mockClear();
  jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(true);
  jest.spyOn(PermissionsAndroid, "request").mockImplementation(async () => {
    return roll() < 0.9 ? "granted" : "denied";
  });
  const slowly = async <Told>(told: Told): Promise<Told> => {
    await new Promise<void>((done) => setTimeout(done, roll() * 1500));
    return told;
  };
  NativeModules.SmsLedger = {
    readCandidates: () => slowly(texts),
    // The oldest time lies below the one asked for: 1000 gives 29, and 29 gives 28.
    readChunk: (time: number) =>
      slowly({ items: texts.slice(0, 5), scanned: 5, oldest: Math.min(time, 30) - 1, oldestId: 1 }),
  };
  NativeModules.CalendarEvents = { readEvents: () => slowly([{ fingerprint: "1", title: "Tea" }]) };

  const network = slowNetwork(roll);
  const isOff = { texts: false, calendar: false };
  // What couldn't be turned off shows as on again, and is.
  state.subscribe(() => {
    const { areTextsOn, isCalendarOn } = state.get();
    if (areTextsOn) isOff.texts = false;
    if (isCalendarOn) isOff.calendar = false;
  });
  // Collected and checked at the end, because an error thrown inside fetch would look to the app
  // like a failed call.
  const wrong: string[] = [];
  const uploaded = new Set<string>();
  const calls = jest.mocked(globalThis.fetch);
  // Fetched after slowNetwork has been set up, so an upload is noted when it leaves, even if it is
  // then delayed or lost.
  const send = calls.getMockImplementation();
  calls.mockImplementation(async (url, options) => {
    const [what = ""] = /(ledger|events)$/.exec(String(url)) ?? [];
    uploaded.add(what);
    if (isOff.texts && what === "ledger") wrong.push("texts");
    if (isOff.calendar && what === "events") wrong.push("calendar");
    return send?.(url, options) ?? Response.error();
  });

  const open = () => renderHook(() => useConnections(session, conversation, async () => {}));
  let assistant = open();
  const press = (chip: "texts" | "calendar") => {
    const { working, areTextsOn, isCalendarOn } = state.get();
    // The chip ignores a press while it is at work, so isOff mustn't change either.
    if (working.includes(chip)) return;
    // Set before the press, so that an upload or a change of state during it already meets the new
    // value. A chip that isn't known to be on doesn't count as turned off.
    isOff[chip] = (chip === "texts" ? areTextsOn : isCalendarOn) === true;
    const { toggleTexts, toggleCalendar } = assistant.result.current;
    act(chip === "texts" ? toggleTexts : toggleCalendar);
  };

  // The shares are 30% texts, 20% calendar, 15% search, 5% calendar refresh, 5% other phone, 5%
  // return and 10% closing and reopening; the last 10% do nothing.
  for (let step = 0; step < 40; step += 1) {
    const what = roll();
    if (what < 0.3) press("texts");
    else if (what < 0.5) press("calendar");
    else if (what < 0.65) void searchDeliveryTexts(session, () => true);
    else if (what < 0.7) void refreshCalendar(session);
    else if (what < 0.75) void turnThere(roll() < 0.5 ? "sms" : "calendar", roll() < 0.7);
    else if (what < 0.8) for (const [, hear] of hearing.mock.calls) hear("active");
    else if (what < 0.9) {
      assistant.unmount();
      await pass(roll() * 2000);
      assistant = open();
    }
    // In about a third of the steps no time passes, so that the next one overlaps with calls still
    // under way.
    await pass(roll() < 0.3 ? 0 : roll() * 3000);
    const { working, areTextsOn, isCalendarOn } = state.get();
    // A chip must read as off as soon as turning off begins, not only once the server has
    // answered.
    if (isOff.texts && working.includes("texts")) expect(areTextsOn).toBe(false);
    if (isOff.calendar && working.includes("calendar")) expect(isCalendarOn).toBe(false);
  }

  network.isCalm = true;
  await pass(60_000);
  assistant.unmount();
  // Only what the fresh opening sends is to count in the last check.
  uploaded.clear();
  open();
  await pass(60_000);
  expect(wrong).toEqual([]);
  // Not awaited at once, since the answer may need the time that pass lets go by.
  const told = readMe(session);
  await pass(10);
  const { sms_enabled, calendar_enabled } = await told;
  // The other phone may have turned the server's flag on, so a source counts as on only if this
  // phone has agreed too.
  const areTextsOn = sms_enabled && (await hasAgreed("texts"));
  const isCalendarOn = calendar_enabled && (await hasAgreed("calendar"));
  expect(state.get()).toMatchObject({ areTextsOn, isCalendarOn, working: [] });
  expect([uploaded.has("ledger"), uploaded.has("events")]).toEqual([areTextsOn, isCalendarOn]);
});
