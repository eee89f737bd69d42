import { eventBounds } from "./event-bounds";

// The tests' clocks are London's: an hour ahead of UTC in summer.
test.each([
  ["without an end", "2025-07-12T10:00:00", "", "2025-07-12T09:00Z", "2025-07-12T10:00Z"],
  [
    "with its end",
    "2025-07-12T10:00:00+05:30",
    "2025-07-12T12:00:00+05:30",
    "2025-07-12T04:30Z",
    "2025-07-12T06:30Z",
  ],
  [
    "that ends before it begins",
    "2025-07-12T10:00:00Z",
    "2025-07-12T09:00:00Z",
    "2025-07-12T10:00Z",
    "2025-07-12T11:00Z",
  ],
  ["with a date alone", "2025-07-12", "soon", "2025-07-12T00:00Z", "2025-07-12T01:00Z"],
])("an event %s", (_, starts_at, ends_at, start, end) => {
  expect(eventBounds({ starts_at, ends_at, all_day: false })).toEqual({
    start: Date.parse(start),
    end: Date.parse(end),
  });
});

test("an all-day event takes the day that is written, whatever moment that is", () => {
  expect(
    eventBounds({ starts_at: "2025-03-12T18:30:00+05:30", ends_at: "2025-03-20", all_day: true }),
  ).toEqual({ start: Date.parse("2025-03-12T00:00Z"), end: Date.parse("2025-03-13T00:00Z") });
});

test.each([
  ["", false],
  ["on friday", false],
  ["2025-06-31T10:00:00", false],
  ["2025-06-31", true],
  ["12 March 2025", true],
])("%j can't be read", (starts_at, all_day) => {
  expect(eventBounds({ starts_at, ends_at: "", all_day })).toBeNull();
});
