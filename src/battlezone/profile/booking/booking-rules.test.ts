import { closedLine, splitDesk } from "./booking-rules";
import type { BookingRequest } from "./bookings-client";

const request = (status: string, you_challenged: boolean, you_rejected = false) =>
  ({
    status,
    you_challenged,
    you_rejected,
    challenger_name: "Ana",
    opponent_name: "Ben",
  }) as BookingRequest;

test.each([
  [request("withdrawn", true), "You withdrew the challenge to Ben. Nothing was booked."],
  [request("withdrawn", false), "Ana withdrew. Nothing was booked."],
  [request("rejected", false, true), "You rejected. Nothing was booked."],
  [request("rejected", true), "Ben rejected. Nothing was booked."],
  [request("declined", true), "Ben said no fight. Nothing was booked."],
  [request("declined", false), "You said no fight to Ana. Nothing was booked."],
])("%j reads %s", (closed, line) => expect(closedLine(closed)).toBe(line));

test("each challenge stands where something can be done about it", () => {
  const statuses = ["waiting", "countered", "declined", "withdrawn", "rejected", "odd"];
  const requests = statuses.flatMap((status) => [request(status, true), request(status, false)]);
  const desk = splitDesk({ requests, blocks: [] });
  expect(desk).toMatchObject({
    incoming: [{ status: "waiting", you_challenged: false }],
    outgoing: [{ status: "waiting", you_challenged: true }],
    picks: [{ status: "countered", you_challenged: true }],
    offered: [{ status: "countered", you_challenged: false }],
  });
  expect(desk.closed).toHaveLength(6);
});
