import { render, screen } from "@testing-library/react-native";
import { button, press } from "../../../ui/testing";
import type { ZoneMatch } from "../../core/clients/zone-fights-client";
import { ZonePulseBar } from "./ZonePulseBar";

const onSend = jest.fn();
beforeEach(() => onSend.mockClear());

const bar = (changes: Partial<ZoneMatch> = {}, balance = 3, busy = "") => {
  const match = {
    id: "fight-1",
    sender_id: "ana",
    sender_name: "Ana",
    recipient_id: "ben",
    recipient_name: "Ben",
    sender_pulse: 3,
    recipient_pulse: 5,
    you_pulse: 0,
    you_pulse_on: null,
    ...changes,
  } as ZoneMatch;
  return <ZonePulseBar {...{ match, balance, busy, onSend }} />;
};

test("sends no more than the user holds, and begins anew at one", async () => {
  render(bar());
  expect(screen.getByText("Live 3. Waiting 2 on Ben.")).toBeOnTheScreen();
  expect(button("Send pulses")).toBeDisabled();
  await press("Ben");
  await press("More pulses");
  await press("More pulses");
  expect(button("More pulses")).toBeDisabled();
  await press("Send pulses on Ben");
  expect(onSend).toHaveBeenCalledWith("ben", 3);
  expect(screen.getByLabelText("1 pulse")).toBeOnTheScreen();
});

test("who has sent pulse on a fighter stays with them, until the next fight", async () => {
  const { rerender } = render(bar({ you_pulse_on: "ana", you_pulse: 2 }));
  expect(screen.getByText("You have put in 2 pulses. You hold 3 pulses.")).toBeOnTheScreen();
  expect(button("Ana")).toBeSelected();
  expect(button("Ben")).toBeDisabled();
  await press("More pulses");
  await press("Send pulses on Ana");
  expect(onSend).toHaveBeenCalledWith("ana", 2);
  await press("More pulses");
  rerender(bar({ id: "fight-2" }));
  expect(button("Ana")).not.toBeSelected();
  expect(screen.getByLabelText("1 pulse")).toBeOnTheScreen();
});

test("rests while anything of the user's is on its way, and without pulse", () => {
  const { rerender } = render(bar({ you_pulse_on: "ana" }, 3, "pulse"));
  for (const control of screen.getAllByRole("button")) expect(control).toBeDisabled();
  rerender(bar({ you_pulse_on: "ana" }, 3, "send"));
  for (const control of screen.getAllByRole("button")) expect(control).toBeDisabled();
  rerender(bar({ you_pulse_on: "ana" }, 0));
  expect(button("More pulses")).toBeDisabled();
  expect(button("Send pulses on Ana")).toBeDisabled();
});
