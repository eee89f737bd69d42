/*
 * Renders the stage's buttons, its chip and its marks, and asks for them by role, name and state,
 * as a screen reader would meet them.
 */
import { render, screen } from "@testing-library/react-native";
import { button, press, tap } from "../../../ui/testing";
import { DsButton, DsFilter, DsOutlinedButton, DsTextButton } from "./stage-buttons";
import { LivePill, RecPill } from "./stage-pills";

// `spins` is false for the plain button alone: it takes `busy` out of its props and passes it on
// as `disabled`. So it rests like the other two, but reports no busy state and keeps its words in
// sight.
test.each([
  ["filled", DsButton, true],
  ["outlined", DsOutlinedButton, true],
  ["plain", DsTextButton, false],
])("a busy %s button rests, and tells so where it spins", (_, Button, spins) => {
  const onPress = jest.fn();
  render(<Button busy label="Try again" onPress={onPress} />);
  const busy = button("Try again");
  tap(busy);
  expect(onPress).not.toHaveBeenCalled();
  expect(busy).toBeDisabled();
  expect(screen.queryByRole("button", { busy: true }) !== null).toBe(spins);
  if (spins) expect(screen.getByText("Try again")).not.toBeVisible();
  else expect(screen.getByText("Try again")).toBeVisible();
});

// The chip keeps no state: given `selected` as true, a press can only report false.
test("a chip asks for the opposite", async () => {
  const select = jest.fn();
  render(<DsFilter selected label="Blink Me" onSelectedChange={select} />);
  expect(button("Blink Me")).toBeSelected();
  await press("Blink Me");
  expect(select).toHaveBeenCalledWith(false);
});

test("marks are read out in whole words", () => {
  render(
    <>
      <LivePill />
      <RecPill />
    </>,
  );
  expect(screen.getByLabelText("LIVE")).toHaveTextContent("LIVE");
  expect(screen.getByLabelText("Recording")).toHaveTextContent("REC");
});
