import { claimLine, statusLines } from "./request-lines";

const claims = (...lifts: string[]) => ({
  fight_types: lifts.map((fight_type) => ({ fight_type, verified: fight_type === "squat" })),
});

test.each([
  [claims(), "No fight types on this request.", ["No fight types on this request."]],
  [claims("squat"), "Claims squats.", ["Verified for squats."]],
  [
    claims("squat", "high_knees", "push_ups"),
    "Claims squats, high knees, and push ups.",
    ["Verified for squats.", "High knees are waiting on staff.", "Push ups are waiting on staff."],
  ],
])("%j reads %j", (request, claim, lines) => {
  expect(claimLine(request)).toBe(claim);
  expect(statusLines(request)).toEqual(lines);
});
