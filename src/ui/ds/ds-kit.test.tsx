/*
 * Renders the kit's controls and checks them as a user or a screen reader meets them: by role,
 * name and state. Callbacks are mocks, so what a control reports can be told from what it shows.
 */
import { act, fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import { button, press, pull } from "../testing";
import { DsButton, DsOutlinedButton } from "./DsButton";
import { DsFilter } from "./DsFilter";
import { DsNavigationBar } from "./DsNavigationBar";
import { DsRefreshableScroll } from "./DsRefreshableScroll";
import { DsTextField } from "./DsTextField";

test("a busy button shows no label, is dimmed and takes no presses", async () => {
  const save = jest.fn();
  render(<DsButton label="Save" onPress={save} busy />);
  const busy = screen.getByRole("button", { name: "Save", disabled: true, busy: true });
  await userEvent.press(busy);
  expect(save).not.toHaveBeenCalled();
  expect(busy).toHaveStyle({ opacity: 0.38 });
  // The label is hidden but still mounted: `getByText` would throw if it were gone.
  expect(screen.getByText("Save")).not.toBeVisible();
});

test("a busy outlined button is announced as disabled alone", () => {
  render(<DsOutlinedButton label="Cancel" onPress={() => {}} busy />);
  expect(screen.getByRole("button", { disabled: true })).not.toBeBusy();
});

test("a filter asks for the opposite, and a tab tells of itself even when it is active", async () => {
  const select = jest.fn();
  const open = jest.fn();
  render(
    <>
      <DsFilter label="Short" selected onSelectedChange={select} />
      <DsNavigationBar items={[{ id: "a", label: "Chats" }]} activeId="a" onChange={open} />
    </>,
  );
  expect(button("Short")).toBeSelected();
  await press("Short");
  expect(screen.getByRole("tab", { name: "Chats" })).toBeSelected();
  await press("Chats", "tab");
  // The chip was rendered as selected, so its press asks for `false`.
  expect(select).toHaveBeenCalledWith(false);
  expect(open).toHaveBeenCalledWith("a");
});

test("a field shows its focus and hands it on", () => {
  const onFocus = jest.fn();
  const onBlur = jest.fn();
  render(<DsTextField aria-label="Name" onFocus={onFocus} onBlur={onBlur} />);
  const field = screen.getByLabelText("Name");
  fireEvent(field, "focus");
  // The theme's `primary` while focused, and its `outline` again after the blur; a change to
  // either colour in the palette has to be made here too.
  expect(field).toHaveStyle({ borderColor: "#FFB7B2" });
  fireEvent(field, "blur");
  expect(field).toHaveStyle({ borderColor: "#E7E5E4" });
  expect([onFocus.mock.calls.length, onBlur.mock.calls.length]).toEqual([1, 1]);
});

test("a pulled list spins until its refresh has ended, well or badly", async () => {
  // Replaced when `refresh` runs, so the test decides when the promise is rejected. Until a pull
  // has begun a refresh, calling it does nothing.
  let fail = () => {};
  const refresh = () =>
    new Promise<void>((_, reject) => {
      fail = () => reject(new Error("offline"));
    });
  render(<DsRefreshableScroll testID="list" onRefresh={refresh} />);
  // A function, because each render passes new props: a control read once would keep showing the
  // old `refreshing`.
  const control = () => screen.getByTestId("list").props.refreshControl.props;
  expect(control().refreshing).toBe(false);
  await pull();
  expect(control().refreshing).toBe(true);
  // Inside an awaited `act`, so that the state set after the rejection is rendered before the
  // check.
  await act(async () => fail());
  expect(control().refreshing).toBe(false);
});
