/*
 * Checks when a day title gives way to the event's own name, and when both texts stay as they are.
 */
import { promoteEventName } from "./event-name";

test.each([
  ["Tomorrow", "Dentist from 10:00 to 11:00", "Dentist", "Tomorrow, 10:00 to 11:00"],
  ["Friday", "Team lunch, 1 pm at the cafe", "Team lunch", "Friday, 1 pm at the cafe"],
  ["**Today**", "Gym, 6 am", "Gym", "Today, 6 am"],
])("%s with %j is %j with %j", (title, detail, name, rest) => {
  expect(promoteEventName(title, detail)).toEqual({ title: name, detail: rest });
});

// "Dentist from 4" stays whole because a start time needs at least one more character after its
// first digit.
test.each([
  ["Friday", "10:30, standup"],
  ["Friday", "Monday, standup"],
  ["Tomorrow", "Dentist from 4"],
  ["Tomorrow", ""],
  ["Lunch", "Cafe Blue, 1 pm"],
])("%s with %j keeps its words", (title, detail) => {
  expect(promoteEventName(title, detail)).toEqual({ title, detail });
});
