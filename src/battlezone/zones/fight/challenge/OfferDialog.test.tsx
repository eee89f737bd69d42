/*
 * Tests how the offer dialog guards against answers meant for another challenge. Each rerender
 * swaps the offer under the open dialog, as happens when one is answered or taken back and the
 * next moves up. Content that has just appeared must ignore touches for a moment, then take them.
 */
import { render, screen } from "@testing-library/react-native";
import { button, pass, press, takesTouches, tap } from "../../../../ui/testing";
import type { ZoneOffer } from "../../../core/clients/zone-fights-client";
import { OfferDialog } from "./OfferDialog";

const onAccept = jest.fn();
const onClose = jest.fn();

/**
 * The sender's name is the id as well, so going from Ben to Cara changes the content's key and
 * mounts it anew.
 */
const offer = (sender: string) => ({ id: sender, sender_name: sender, stake: 1 }) as ZoneOffer;

const dialog = (sender: string, error = "") => (
  <OfferDialog
    offer={offer(sender)}
    count={2}
    balance={5}
    busy=""
    {...{ error, onAccept, onClose }}
    onDecline={() => {}}
    onShowAll={() => {}}
  />
);

test("a double tap doesn't answer the next challenge too", async () => {
  const { rerender } = render(dialog("Ben"));
  await press("Accept Ben's challenge for 1 pulse");
  rerender(dialog("Cara"));
  // Both taps come right after the swap, without a wait, like the second half of a double tap.
  tap(button("Accept Cara's challenge for 1 pulse"));
  tap(button("Close the challenge"));
  expect(onAccept).toHaveBeenCalledTimes(1);
  expect(onClose).not.toHaveBeenCalled();

  await press("Close the challenge");
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("who is about to answer a challenge that is taken back doesn't answer the next", async () => {
  const { rerender } = render(dialog("Ben"));
  await pass(500);
  const accept = (name: string) => button(`Accept ${name}'s challenge for 1 pulse`);
  expect(takesTouches(accept("Ben"))).toBe(true);
  // No press happens here: Ben's challenge vanishes under the finger, and Cara's must earn its own
  // wait although the dialog was open long enough.
  rerender(dialog("Cara"));
  expect(takesTouches(accept("Cara"))).toBe(false);
  await pass(500);
  expect(takesTouches(accept("Cara"))).toBe(true);
});

test("says what failed where the user looks", () => {
  render(dialog("Ben", "Ben is in another fight."));
  expect(screen.getByText("Ben is in another fight.")).toBeOnTheScreen();
});
