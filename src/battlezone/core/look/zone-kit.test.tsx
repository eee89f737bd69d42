import { render, screen } from "@testing-library/react-native";
import { button, pass, press, pressBack, tap } from "../../../ui/testing";
import { ZoneDialog } from "./ZoneDialog";
import { ZonePress } from "./ZonePress";
import { ZoneSheet } from "./ZoneSheet";

test.each([{ disabled: true }, { isBusy: true }])("a button that is %j takes no press", (state) => {
  const onPress = jest.fn();
  render(<ZonePress label="Accept" onPress={onPress} {...state} />);
  tap(button("Accept"));
  expect(onPress).not.toHaveBeenCalled();
  expect(button("Accept")).toBeDisabled();
});

test("a sheet stays open while its caller refuses to close it", async () => {
  const onClose = jest.fn();
  render(<ZoneSheet visible title="Challenge" onClose={onClose} />);
  await press("Close");
  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(2);
  expect(screen.getByRole("heading", { name: "Challenge" })).toBeOnTheScreen();
});

test("a dialog that comes by itself isn't answered by a press on what it covers", async () => {
  const accept = jest.fn();
  const onClose = jest.fn();
  render(
    <ZoneDialog visible label="Close the challenge" onClose={onClose}>
      <ZonePress label="Accept" onPress={accept} />
    </ZoneDialog>,
  );
  tap(button("Accept"));
  expect(accept).not.toHaveBeenCalled();
  await pass(500);
  await press("Accept");
  await press("Close the challenge");
  expect(accept).toHaveBeenCalledTimes(1);
  expect(onClose).toHaveBeenCalledTimes(1);
});
