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

/** What a phone's dialog shows: it knows that Istanbul was an hour behind in 2000, which the script doesn't. */
const shownBy = ({ value, timeZoneName = "Europe/Istanbul" }: Dialog) =>
  new Intl.DateTimeFormat("en-GB", { timeStyle: "short", timeZone: timeZoneName }).format(value);

function pickHourLater(dialog: Dialog) {
  const picked = new Date(+dialog.value + 3_600_000);
  dialog.onValueChange?.({ nativeEvent: { timestamp: +picked, utcOffset: 0 } }, picked);
}

test.each<[string, (dialog: Dialog) => void, string | null]>([
  ["a picked time", pickHourLater, "21:05"],
  ["a dialog that was waved away", (dialog) => dialog.onDismiss?.(), null],
  ["a dialog that can't open", (dialog) => dialog.onError?.(new Error("No activity")), null],
])("%s is answered", async (_, answer, time) => {
  jest.mocked(DateTimePickerAndroid.open).mockImplementationOnce(answer);
  expect(await pickTimeOfDay("20:05")).toBe(time);
  const [dialog] = jest.mocked(DateTimePickerAndroid.open).mock.calls[0];
  expect([dialog.mode, shownBy(dialog)]).toEqual(["time", "20:05"]);
});

test("the dialog closes with the page that opened it", async () => {
  const time = pickTimeOfDay("20:05");
  await new Promise(setImmediate);
  closeClock();
  expect(DateTimePickerAndroid.dismiss).toHaveBeenCalledWith("time");
  jest.mocked(DateTimePickerAndroid.open).mock.lastCall?.[0].onDismiss?.();
  expect(await time).toBeNull();
});

test("a host app without the dialog picks nothing, and isn't asked for it", async () => {
  NativeModules.RNCTimePicker = undefined;
  expect(await pickTimeOfDay("20:05")).toBeNull();
  expect(DateTimePickerAndroid.open).not.toHaveBeenCalled();
});
