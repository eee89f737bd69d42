import { AppState } from "react-native";
import { daysFrom, nextSevenDays } from "./local-days";
import { clockLabel, formatLocalClock, formatLocalRange } from "./locale-time";
import { dateLabel, parseWeekDayClock, weekDayClock } from "./week-day-clock";

const DateTimeFormat = Intl.DateTimeFormat;
const listening = [...jest.mocked(AppState.addEventListener).mock.calls];

function useLocale(locale: string) {
  jest
    .spyOn(Intl, "DateTimeFormat")
    .mockImplementation((_, options) => new DateTimeFormat(locale, options));
  // As after a change in the phone's settings.
  for (const [event, hear] of listening) if (event === "change") hear("active");
}

beforeEach(() => useLocale("en-US"));
afterEach(() => jest.restoreAllMocks());

// Locale data puts a narrow no-break space before AM and PM.
const spaced = (text: string) => text.replace(/\u202f/g, " ");

// A Wednesday, four days before the clocks change.
const now = new Date(2026, 2, 25, 22, 10);

test.each([
  ["2026-03-25T20:00:00Z", "Today, 8:00 PM"],
  ["2026-03-26T00:05:00Z", "Tomorrow, 12:05 AM"],
  ["2026-03-29T22:30:00Z", "Sunday, 11:30 PM"],
  ["2026-03-31T19:00:00Z", "Tuesday, 8:00 PM"],
  ["2026-04-01T19:00:00Z", "Apr 1, 8:00 PM"],
  ["2026-03-24T20:00:00Z", "Mar 24, 8:00 PM"],
  ["2025-12-24T20:00:00Z", "Dec 24, 2025, 8:00 PM"],
  ["soon", ""],
])("%s reads %j", (instant, text) => {
  expect(spaced(weekDayClock(instant, now))).toBe(text);
});

test("a phone that changes its time zone writes its times in the new one", () => {
  expect(spaced(weekDayClock("2026-03-25T20:00:00Z", now))).toBe("Today, 8:00 PM");
  const inIndia = { timeZone: "Asia/Kolkata" };
  jest
    .spyOn(Intl, "DateTimeFormat")
    .mockImplementation((_, options) => new DateTimeFormat("en-US", { ...options, ...inIndia }));
  jest.spyOn(Date.prototype, "getTimezoneOffset").mockReturnValue(-330);
  expect(spaced(weekDayClock("2026-03-25T20:00:00Z", now))).toMatch(/ 1:30 AM$/);
});

test("the day after a short day is tomorrow", () => {
  expect(weekDayClock("2026-03-29T23:00:00Z", new Date(2026, 2, 29))).toMatch(/^Tomorrow/);
});

test.each([
  ["Today, 8:00 PM", "2026-03-25", "20:00"],
  ["tomorrow,8.30 p.m.", "2026-03-26", "20:30"],
  [" FRIDAY ,\u00a0 12:15\u202fam ", "2026-03-27", "00:15"],
  ["Friday, 12:15pm", "2026-03-27", "12:15"],
  ["Tuesday, 7:05", "2026-03-31", "07:05"],
  ["Sunday, 2:30 AM", "2026-03-29", "02:30"],
  ["Tomorrow, 8 PM", "2026-03-26", "20:00"],
  ["tomorrow at 8pm", "2026-03-26", "20:00"],
  ["Tomorrow, ２０：００", "2026-03-26", "20:00"],
  ["Friday, ८:३० PM", "2026-03-27", "20:30"],
  ["Today 8:00 PM", "2026-03-25", "20:00"],
  ["8 p.m. on Friday", "2026-03-27", "20:00"],
  ["Fri, 8 PM", "2026-03-27", "20:00"],
  ["Thursday, 8:00 PM", "2026-03-26", "20:00"],
  ["Apr 1, 8:00 PM", "2026-04-01", "20:00"],
  ["apr 12 at 8pm", "2026-04-12", "20:00"],
  ["20:00 Sat, Apr 11", "2026-04-11", "20:00"],
  ["Mar 27, 2026, 8:00 PM", "2026-03-27", "20:00"],
])("%j is %s at %s", (text, date, time) => {
  expect(parseWeekDayClock(text, now)).toEqual({ date, time });
});

test.each([
  "Wednesday, 11:00 PM",
  "Sunday, 1:30 AM",
  "Mar 24, 8:00 PM",
  "Apr 31, 8:00 PM",
  "Apr 12:30",
  "Today, 0:15 am",
  "Today, 13:00 pm",
  "Today, 24:00",
  "Today, 7:60",
  "Today, eight",
  "Today, 8",
  "Tomorrow",
  "8 PM",
  ", 8:00 PM",
  "Today, ",
  "",
])("%j is no start", (text) => {
  expect(parseWeekDayClock(text, now)).toBeNull();
});

test("an endless text is no start", () => {
  const text = `Today, 8${" ".repeat(1_000_000)}x${"8".repeat(1_000_000)}`;
  expect(parseWeekDayClock(text, now)).toBeNull();
});

test.each(["en-US", "de-DE", "es-ES", "ko-KR", "ar-EG", "fr-CA", "bg-BG", "hi-IN"])(
  "in %s every text that is written reads back",
  (locale) => {
    useLocale(locale);
    for (let quarter = 0; quarter < 180 * 96; quarter += quarter < 7 * 96 ? 5 : 193) {
      const start = new Date(2026, 2, 25, 0, quarter * 15);
      const read = parseWeekDayClock(weekDayClock(start.toISOString(), now), now);
      expect(read && new Date(`${read.date}T${read.time}`)).toEqual(start);
    }
  },
);

test("the English names of days are read beside the locale's own, as both are on screen", () => {
  useLocale("de-DE");
  for (const text of ["Friday, 20:00", "Freitag, 20:00", "27. März, 20:00"]) {
    expect(parseWeekDayClock(text, now)).toEqual({ date: "2026-03-27", time: "20:00" });
  }
});

test("a date beyond the end of the year is read with its year and without", () => {
  const inDecember = new Date(2026, 11, 28);
  for (const text of ["Jan 5, 8 PM", weekDayClock("2027-01-05T20:00:00Z", inDecember)]) {
    expect(parseWeekDayClock(text, inDecember)).toEqual({ date: "2027-01-05", time: "20:00" });
  }
});

test("the next seven days have English names in every locale", () => {
  useLocale("de-DE");
  expect(nextSevenDays(now).map(({ date, label }) => `${date} ${label}`)).toEqual([
    "2026-03-25 Today",
    "2026-03-26 Tomorrow",
    "2026-03-27 Friday",
    "2026-03-28 Saturday",
    "2026-03-29 Sunday",
    "2026-03-30 Monday",
    "2026-03-31 Tuesday",
  ]);
});

test("days are known by their noon, as the phone's engine knows no midnight that clocks skip", () => {
  expect(daysFrom(now, 7).map((day) => day.getHours())).toEqual([12, 12, 12, 12, 12, 12, 12]);
});

test.each([
  ["20:00", "8:00 PM"],
  [" 7:05 ", "7:05 AM"],
  ["24:00", ""],
  ["", ""],
])("the clock %j is labelled %j", (clock, label) => {
  expect(spaced(clockLabel(clock))).toBe(label);
});

test("a time in Arabic turns no number beside it, and is typed without signs that don't show", () => {
  useLocale("ar-EG");
  expect(clockLabel("20:00")).toBe("\u200e\u2068٨:٠٠ م\u2069");
  expect(parseWeekDayClock("Today, ٨:٠٠ م", new Date(2026, 2, 25))?.time).toBe("20:00");
});

test("a clock is labelled alike wherever the phone is, and whatever held there once", () => {
  const inTurkey = { timeZone: "Europe/Istanbul" };
  jest
    .spyOn(Intl, "DateTimeFormat")
    .mockImplementation((_, options) => new DateTimeFormat("en-US", { ...inTurkey, ...options }));
  for (const [event, hear] of listening) if (event === "change") hear("active");
  expect(spaced(clockLabel("20:00"))).toBe("8:00 PM");
});

test.each([
  ["2026-03-01T20:15:00Z", "Sun, Mar 1, 8:00 PM to 8:15 PM"],
  ["2026-03-02T00:15:00Z", "Sun, Mar 1, 8:00 PM to Mon, Mar 2, 12:15 AM"],
  ["later", ""],
])("a fight until %s lasts %j", (end, text) => {
  expect(spaced(formatLocalRange("2026-03-01T20:00:00Z", end))).toBe(text);
  expect(formatLocalClock("later")).toBe("");
});

test("a day that can't be read has no label", () => {
  expect(dateLabel(new Date("later"), new Date())).toBe("");
});
