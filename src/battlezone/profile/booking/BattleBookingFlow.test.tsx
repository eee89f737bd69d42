import { fireEvent, render, screen } from "@testing-library/react-native";
import { briefNews } from "../../../platform/brief-news";
import { pickTimeOfDay } from "../../../platform/time-picker";
import { holdCalls, startServer } from "../../../services/testing";
import { button, pass, press, pressBack, tap } from "../../../ui/testing";
import { BattleBookingFlow } from "./BattleBookingFlow";
import { BattleBookingScreen } from "./BattleBookingScreen";
import { loadBookings } from "./bookings-client";

jest.mock("../../../platform/time-picker");
const { session, controls } = startServer();
const onClose = jest.fn();
beforeEach(() => {
  // No day ends within a test.
  jest.setSystemTime(new Date().setHours(12));
  onClose.mockClear();
  controls.reset();
  Object.assign(session, { deviceKey: controls.signIn("asha@kiru.example") });
});

const BOOKINGS = "/api/v1/battlezone/bookings/";
const ARJUN = { user_id: "arjun", name: "Arjun", location: "Pune", occupation: "n/a" };
const sent = () =>
  controls.requests().filter(({ method, path }) => method === "POST" && path.startsWith(BOOKINGS));

async function challenge(opponent: typeof ARJUN) {
  render(<BattleBookingFlow {...{ session, opponent, onClose }} />);
  await pass();
}

/** Sets the phone's clock. */
async function setTime(clock: string) {
  jest.mocked(pickTimeOfDay).mockResolvedValueOnce(clock);
  await press(/time/i);
}

test("a fight is sent for a day and a time, once, and the form closes", async () => {
  await challenge(ARJUN);
  expect(button("Fight Arjun now")).toBeDisabled();
  await press("15 minutes", "radio");
  await press("Tomorrow", "radio");
  expect(button("Send the fight to Arjun")).toBeDisabled();
  await setTime("20:05");
  const send = button("Send the fight to Arjun");
  tap(send, 100);
  tap(send, 100);
  await pass();
  const start = new Date();
  start.setDate(start.getDate() + 1);
  start.setHours(20, 5, 0, 0);
  expect(sent().map(({ body }) => body)).toEqual([
    {
      opponent_id: "arjun",
      starts_at: start.toISOString(),
      length_minutes: 15,
      fight_type: "squat",
      instant: false,
    },
  ]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("a day is the one that its name means when it is pressed, and keeps its date", async () => {
  const at = (days: number, hours: number) => new Date(2027, 5, 10 + days, hours);
  jest.setSystemTime(at(0, 22));
  await challenge(ARJUN);
  await press("15 minutes", "radio");
  await press("Tomorrow", "radio");
  await setTime("20:05");
  expect(screen.getByRole("status")).toHaveTextContent(/^Tomorrow, 8:05.PM for 15 minutes\.$/);
  jest.setSystemTime(at(1, 8));
  await pass(60_000);
  expect(screen.getByRole("status")).toHaveTextContent(/^Today, 8:05.PM for 15 minutes\.$/);
  expect(screen.getByRole("radio", { name: "Today" })).toBeChecked();
  await press("Tomorrow", "radio");
  await press("Send the fight to Arjun");
  expect(sent().at(-1)?.body).toMatchObject({
    starts_at: new Date(2027, 5, 12, 20, 5).toISOString(),
  });
});

test("what a proxy says is no booked fight, and the form stays as it was", async () => {
  controls.answerNext({
    path: BOOKINGS,
    method: "POST",
    status: 200,
    text: "<html>Sign in</html>",
  });
  await challenge(ARJUN);
  await press("High knees", "radio");
  await press("2 minutes", "radio");
  await press("Fight Arjun now");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not send the challenge");
  expect(onClose).not.toHaveBeenCalled();
  await press("Fight Arjun now");
  expect(sent().at(-1)?.body).toMatchObject({ instant: true, fight_type: "high_knees" });
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(briefNews.get()?.words).toMatch(/^Challenge sent to .?Arjun/);
});

test("a start that has passed can't be sent", async () => {
  await challenge(ARJUN);
  await press("2 minutes", "radio");
  await press("Today", "radio");
  await setTime("00:00");
  screen.getByText("Pick a later time.");
  expect(button("Send the fight to Arjun")).toBeDisabled();
});

test("a challenge whose answer was lost is sent once", async () => {
  await challenge(ARJUN);
  await press("15 minutes", "radio");
  const lost = { path: BOOKINGS, status: 504, text: "" };
  controls.answerNext({ ...lost, method: "POST", acts: true });
  const before = sent().length;
  await press("Fight Arjun now");
  await pass(500);
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(sent()).toHaveLength(before + 1);
});

test.each([
  ["other times than those", "Start 1"],
  ["more times than those", "Start 2"],
])("%s that have arrived don't count as sent", async (_, changed) => {
  render(<BattleBookingScreen {...session} onClose={onClose} />);
  await pass();
  await press("Send other times to Priya Nair");
  const counter = `${BOOKINGS}priya-to-asha/counter/`;
  const lost = { status: 504, text: "" };
  fireEvent.changeText(screen.getByLabelText("Start 1"), "Tomorrow, 9:15 PM");
  controls.answerNext({ ...lost, path: counter, acts: true });
  controls.answerNext({ ...lost, path: BOOKINGS, times: 2 });
  await press("send times");
  screen.getByRole("alert");
  await press("add a time");
  fireEvent.changeText(screen.getByLabelText(changed), "Tomorrow, 9:45 PM");
  await press("send times");
  await pass(500);
  expect(screen.getByRole("alert")).toHaveTextContent("This challenge has been answered.");
  expect(screen.getByLabelText(changed)).toHaveDisplayValue("Tomorrow, 9:45 PM");
});

test("other times are known to be sent once there is a line, though one of them was picked by then", async () => {
  render(<BattleBookingScreen {...session} onClose={onClose} />);
  await pass();
  await press("Send other times to Priya Nair");
  fireEvent.changeText(screen.getByLabelText("Start 1"), "Tomorrow, 9:15 PM");
  const lost = { status: 504, text: "" };
  controls.answerNext({ ...lost, path: `${BOOKINGS}priya-to-asha/counter/`, acts: true });
  controls.answerNext({ ...lost, path: BOOKINGS, times: 4 });
  await press("send times");
  screen.getByRole("alert");
  await pass(30_000);
  expect((await loadBookings(session)).blocks).toContainEqual(
    expect.objectContaining({ request_id: "priya-to-asha" }),
  );
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a challenge gets other times, which stay while they can't be sent", async () => {
  render(<BattleBookingScreen {...session} onClose={onClose} />);
  await pass();
  await press("Send other times to Priya Nair");
  fireEvent.changeText(screen.getByLabelText("Start 1"), "Tomorrow, 9:15 PM");
  controls.answerNext({ path: `${BOOKINGS}priya-to-asha/counter/`, status: 502, text: "" });
  await press("send times");
  screen.getByRole("alert");
  expect(screen.getByLabelText("Start 1")).toHaveDisplayValue("Tomorrow, 9:15 PM");
  const letGo = holdCalls("POST", "/counter/");
  await press("send times");
  expect(screen.getByLabelText("Start 1")).toHaveProp("editable", false);
  letGo();
  await pass(500);
  screen.getByText("Waiting on Priya Nair to pick");

  await press("Send other times to Imran Siddiqui");
  await pressBack();
  expect(onClose).not.toHaveBeenCalled();
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(1);
});
