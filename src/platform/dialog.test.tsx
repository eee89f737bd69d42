import { act, render, screen } from "@testing-library/react-native";
import { Text, TextInput } from "react-native";
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  useSafeAreaInsets,
} from "react-native-safe-area-context";
import { Modal } from "./dialog";
import { keyboardHeight } from "./keyboard";

const mockAsk = jest.fn();
jest.mock("react-native/Libraries/Utilities/codegenNativeCommands", () => ({
  __esModule: true,
  default: () => ({ focus: (field: unknown) => mockAsk(field) }),
}));

function Insets() {
  const { top, bottom } = useSafeAreaInsets();
  return <Text>{`${top} above, ${bottom} below`}</Text>;
}

test("a dialog keeps clear of the phone's bars, also where the app lies between them", () => {
  Object.assign(initialWindowMetrics?.insets ?? {}, { top: 24, bottom: 48 });
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <Insets />
      <Modal>
        <Insets />
      </Modal>
    </SafeAreaInsetsContext>,
  );
  expect(screen.getAllByText(/below/).map(({ props }) => props.children)).toEqual([
    "0 above, 0 below",
    "24 above, 48 below",
  ]);
});

/** Gives a field the focus, as the phone tells of it. */
function focusField() {
  const field = {} as ReturnType<typeof TextInput.State.currentlyFocusedInput>;
  jest.spyOn(TextInput.State, "currentlyFocusedInput").mockReturnValue(field);
  return field;
}

test("a field that has the focus as its dialog opens asks for the keyboard until that is up", () => {
  jest.useFakeTimers();
  focusField();
  render(<Modal />);
  // The page's own field rests.
  act(() => jest.advanceTimersByTime(100));
  expect(mockAsk).not.toHaveBeenCalled();

  const field = focusField();
  act(() => jest.advanceTimersByTime(200));
  expect(mockAsk.mock.calls).toEqual([[field], [field]]);

  act(() => keyboardHeight.set(300));
  act(() => jest.advanceTimersByTime(100));
  act(() => keyboardHeight.set(0));
  act(() => jest.advanceTimersByTime(1000));
  expect(mockAsk).toHaveBeenCalledTimes(2);
});
