import { NativeModules, PermissionsAndroid } from "react-native";
import { addPhoneEvent, connectCalendar, disableCalendar, refreshCalendar } from "./phone-calendar";

const session = { apiBaseUrl: "https://kiru.example", deviceKey: "asha" };
const NOW = Date.parse("2026-12-23T12:00:00Z");

const staged = {
  title: "Dentist",
  starts_at: "2026-12-25T16:00:00+05:30",
  ends_at: "",
  all_day: false,
  location: "Clinic",
  status: "pending",
};

const event = (members = {}) => ({
  fingerprint: "event:1",
  title: "Lunch",
  location: "",
  starts_at: "2026-12-24T13:00:00+00:00",
  ends_at: "2026-12-24T14:00:00+00:00",
  all_day: false,
  ...members,
});

const check = jest.spyOn(PermissionsAndroid, "check");
const request = jest.spyOn(PermissionsAndroid, "request");
const calendar = { readEvents: jest.fn(), addEvent: jest.fn() };
const server = jest.spyOn(globalThis, "fetch");
const sentBodies = () => server.mock.calls.map(([, options]) => JSON.parse(String(options?.body)));

beforeEach(() => {
  jest.spyOn(Date, "now").mockReturnValue(NOW);
  // In India, on any day: London's own differs in summer.
  jest.spyOn(Date.prototype, "getTimezoneOffset").mockReturnValue(-330);
  NativeModules.CalendarEvents = calendar;
  check.mockReset().mockResolvedValue(true);
  request.mockReset().mockResolvedValue("granted");
  calendar.readEvents.mockReset().mockResolvedValue([event()]);
  calendar.addEvent.mockReset().mockResolvedValue(null);
  server.mockReset().mockImplementation(async () => Response.json({}));
});

test("the calendar is turned on at the server, and then uploaded", async () => {
  expect(await connectCalendar(session)).toBe("ready");
  expect(calendar.readEvents).toHaveBeenCalledWith(true);
  expect(sentBodies()).toEqual([{ enabled: true }, { items: [event()], tz_offset_minutes: 330 }]);
});

test("the first 60 events with a title are uploaded, cut to what the server takes", async () => {
  const long = event({ title: "x".repeat(200), location: "y".repeat(200) });
  calendar.readEvents.mockResolvedValue([event({ title: " " }), ...Array(75).fill(long)]);
  expect(await refreshCalendar(session)).toBe("ready");
  const [{ items }] = sentBodies();
  expect(items).toHaveLength(60);
  expect(items[0]).toEqual(event({ title: "x".repeat(160), location: "y".repeat(160) }));
});

test("an empty calendar is told too", async () => {
  calendar.readEvents.mockResolvedValue(null);
  await refreshCalendar(session);
  expect(sentBodies()).toEqual([{ items: [], tz_offset_minutes: 330 }]);
});

test("without the user's leave nothing is read, sent or written", async () => {
  check.mockResolvedValue(false);
  request.mockResolvedValue("denied");
  expect(await connectCalendar(session)).toBe("denied");
  expect(await refreshCalendar(session)).toBe("denied");
  request.mockClear();
  expect(await addPhoneEvent(staged, "")).toBe("denied");
  expect(request.mock.calls.map(([name]) => name)).toEqual([
    "android.permission.READ_CALENDAR",
    "android.permission.WRITE_CALENDAR",
  ]);
  expect(calendar.readEvents).not.toHaveBeenCalled();
  expect(calendar.addEvent).not.toHaveBeenCalled();
  expect(server).not.toHaveBeenCalled();
});

test("a staged event is written into the calendar", async () => {
  expect(await addPhoneEvent(staged, "asha@mail.example")).toBe("added");
  const start = Date.parse(staged.starts_at);
  expect(calendar.addEvent).toHaveBeenCalledWith(
    "Dentist",
    String(start),
    String(start + 3_600_000),
    "Clinic",
    false,
    "asha@mail.example",
  );
});

const DAY_MS = 86_400_000;
test.each([
  [new Date(NOW - 401 * DAY_MS).toISOString(), "stale"],
  [new Date(NOW - 399 * DAY_MS).toISOString(), "added"],
  ["friday", "failed"],
])("an event that begins at %s is %s", async (starts_at, answer) => {
  expect(await addPhoneEvent({ ...staged, starts_at }, "")).toBe(answer);
});

test.each([
  ["Missing PERMISSION", "denied", "failed"],
  ["The calendar is busy", "failed", "failed"],
])("the phone's %j", async (words, asked, refreshed) => {
  calendar.readEvents.mockRejectedValue(new Error(words));
  calendar.addEvent.mockRejectedValue(new Error(words));
  expect(await connectCalendar(session)).toBe(asked);
  expect(await addPhoneEvent(staged, "")).toBe(asked);
  expect(await refreshCalendar(session)).toBe(refreshed);
});

test("a phone without the keyboard's side has no calendar, which can still be turned off", async () => {
  NativeModules.CalendarEvents = undefined;
  expect(await connectCalendar(session)).toBe("unavailable");
  expect(await refreshCalendar(session)).toBe("unavailable");
  expect(await addPhoneEvent(staged, "")).toBe("unavailable");
  expect(await disableCalendar(session)).toBe("off");
});
