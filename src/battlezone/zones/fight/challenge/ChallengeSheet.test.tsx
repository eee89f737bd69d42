/*
 * Tests the challenge sheet alone, with a small parent that holds the picked person and the stake
 * as typed. Asha is the user and holds 3 pulses unless a test says otherwise; Ben and Cara can be
 * picked. Presses and typing go through that parent's state back into the sheet, while rerender
 * stands for news from the server.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { type ComponentProps, useState } from "react";
import { button, press, takesTouches } from "../../../../ui/testing";
import type { ZoneFights, ZoneOffer } from "../../../core/clients/zone-fights-client";
import type { PrivateZone } from "../../../core/clients/zones-client";
import { ChallengeSheet } from "./ChallengeSheet";

const onSend = jest.fn();
beforeEach(() => onSend.mockClear());

/**
 * The id is built from the sender, so Ben's offer is "by Ben" and the busy text for declining it
 * is "decline-by Ben". The recipient is Asha even when the offer is used as her outgoing one.
 */
const offer = (sender: string, stake: number): ZoneOffer => ({
  id: `by ${sender}`,
  sender_id: sender,
  sender_name: sender,
  recipient_id: "Asha",
  recipient_name: "Asha",
  stake,
});

const person = (name: string) => ({ user_id: name, display_name: name, is_you: name === "Asha" });
const nothing = () => {};

/**
 * The sheet keeps neither target nor stake itself, so both live here. The other props are spread
 * last and can replace any default; fights is merged over its defaults, so a test names only the
 * fields it cares about.
 */
function Sheet({
  fights,
  first = "1",
  ...props
}: Partial<Omit<ComponentProps<typeof ChallengeSheet>, "fights">> & {
  fights?: Partial<ZoneFights>;
  first?: string;
}) {
  const [targetId, onPick] = useState<string | null>(null);
  const [stakeText, onStake] = useState(first);
  return (
    <ChallengeSheet
      visible
      fights={{ pulse_balance: 3, incoming: [], queue: [], ...fights } as unknown as ZoneFights}
      zone={{ people: ["Asha", "Ben", "Cara"].map(person) } as PrivateZone}
      openMics={new Set()}
      busy=""
      error=""
      {...{ targetId, onPick, stakeText, onStake, onSend }}
      onWithdraw={nothing}
      onAccept={nothing}
      onDecline={nothing}
      onClose={nothing}
      {...props}
    />
  );
}
const stakeField = () => screen.getByLabelText("Pulse stake");

test("challenges somebody for no more than the user holds", async () => {
  render(<Sheet />);
  expect(screen.queryByRole("button", { name: "Pick Asha" })).toBeNull();
  expect(button("Send challenge")).toBeDisabled();
  await press("Pick Ben");
  expect(screen.getByRole("heading", { name: "Challenge Ben" })).toBeOnTheScreen();
  expect(button("Ben picked")).toBeSelected();

  // Asha holds 3, so the preset of 5 is out of reach.
  expect(button("Stake 5 pulses")).toBeDisabled();
  // What is typed stays as it is while the field has the focus, even above the balance, and only
  // sending is blocked. Leaving the field brings 50 down to the 3 that she holds.
  fireEvent.changeText(stakeField(), "50");
  expect(stakeField()).toHaveDisplayValue("50");
  expect(screen.getByText("That stake is above your pulse.")).toBeOnTheScreen();
  expect(button("Send challenge")).toBeDisabled();
  fireEvent(stakeField(), "blur");
  expect(stakeField()).toHaveDisplayValue("3");
  expect(button("Raise the stake")).toBeDisabled();
  // An empty field is no stake, not a stake of 0, so nothing can be sent. Lowering from there
  // gives a real 0, which is allowed.
  fireEvent.changeText(stakeField(), "");
  expect(button("Send challenge")).toBeDisabled();
  await press("Lower the stake");
  expect(button("Stake 0 pulses")).toBeSelected();
  await press("Send challenge");
  expect(onSend).toHaveBeenCalledWith("Ben", 0);
});

test("a stake that the user no longer holds isn't sent", async () => {
  // Starts above the balance without any typing, as when pulse was spent after the stake was
  // chosen. No blur happens, so the sheet itself has to block the send.
  render(<Sheet first="4" />);
  await press("Pick Ben");
  expect(screen.getByText("That stake is above your pulse.")).toBeOnTheScreen();
  expect(button("Send challenge")).toBeDisabled();
});

test("an open challenge has to be withdrawn before the next", () => {
  render(<Sheet fights={{ outgoing: offer("Asha", 1) }} />);
  expect(screen.getByText("Withdraw the open one first.")).toBeOnTheScreen();
  expect(button("Pick Ben")).toBeDisabled();
  expect(button("Withdraw your challenge to Asha")).toBeEnabled();
});

test("who can't pay a stake can only decline, and one thing runs at a time", () => {
  // The edge of what can be paid: with 3 pulses, a stake of 3 can be accepted and one of 4 can't.
  // Declining costs nothing and stays possible.
  const fights = { incoming: [offer("Ben", 3), offer("Cara", 4)] };
  const { rerender } = render(<Sheet fights={fights} />);
  expect(button("Accept Ben's challenge for 3 pulses")).toBeEnabled();
  expect(button("Accept Cara's challenge for 4 pulses")).toBeDisabled();
  expect(button("Decline Cara's challenge")).toBeEnabled();

  // Only the pressed button shows as busy, while the other answers and the picking are locked. The
  // stake can still be changed, since that sends nothing.
  rerender(<Sheet fights={fights} busy="decline-by Ben" />);
  expect(button("Decline Ben's challenge")).toBeBusy();
  expect(button("Accept Ben's challenge for 3 pulses")).not.toBeBusy();
  expect(button("Decline Cara's challenge")).toBeDisabled();
  expect(button("Pick Ben")).toBeDisabled();
  expect(button("Raise the stake")).toBeEnabled();
});

test("a challenge that comes while somebody chooses isn't accepted by that press", async () => {
  const { rerender } = render(<Sheet />);
  await press("Pick Ben");
  rerender(<Sheet fights={{ incoming: [offer("Ben", 3)] }} />);
  // The offer's row appears above the grid and moves what is below it, so a finger on its way to
  // something else could land on Accept. A new row takes no touches at first.
  expect(takesTouches(button("Accept Ben's challenge for 3 pulses"))).toBe(false);
  await press("Accept Ben's challenge for 3 pulses");
});
