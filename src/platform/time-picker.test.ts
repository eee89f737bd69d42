import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { NativeModules } from "react-native";
import { closeClock, pickTimeOfDay } from "./time-picker";

jest.mock("@react-native-community/datetimepicker", () => ({
  DateTimePickerAndroid: { open: jest.fn(), dismiss: jest.fn(async () => true) },
}));

type Dialog = Parameters<typeof DateTimePickerAndroid.open>[0];
beforeEach(() => {
  jest.clearAllMocks();
  NativeModules.RNCTimePicker = {};
});

const shown = new Date(2000, 0, 1, 20, 5);
const picked = new Date(2000, 0, 1, 7, 30);
const event = { nativeEvent: { timestamp: +picked, utcOffset: 0 } };

test.each<[string, (dialog: Dialog) => void, Date | null]>([
  ["a picked time", (dialog) => dialog.onValueChange?.(event, picked), picked],
  ["a dialog that was waved away", (dialog) => dialog.onDismiss?.(), null],
  ["a dialog that can't open", (dialog) => dialog.onError?.(new Error("No activity")), null],
])("%s is answered", async (_, answer, time) => {
  jest.mocked(DateTimePickerAndroid.open).mockImplementationOnce(answer);
  expect(await pickTimeOfDay(shown)).toBe(time);
  expect(DateTimePickerAndroid.open).toHaveBeenLastCalledWith(
    expect.objectContaining({ mode: "time", value: shown }),
  );
});

test("the dialog closes with the page that opened it", async () => {
  const time = pickTimeOfDay(shown);
  await new Promise(setImmediate);
  closeClock();
  expect(DateTimePickerAndroid.dismiss).toHaveBeenCalledWith("time");
  jest.mocked(DateTimePickerAndroid.open).mock.lastCall?.[0].onDismiss?.();
  expect(await time).toBeNull();
});

test("a host app without the dialog picks nothing, and isn't asked for it", async () => {
  NativeModules.RNCTimePicker = undefined;
  expect(await pickTimeOfDay(shown)).toBeNull();
  expect(DateTimePickerAndroid.open).not.toHaveBeenCalled();
});
