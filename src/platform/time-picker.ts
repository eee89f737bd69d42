import { hasNativeParts } from "./native-parts";

let dismiss = () => {};

/** Closes the phone's clock, which would stay over whatever opens next. */
export const closeClock = (): void => dismiss();

/**
 * Lets the user pick a time of day on the phone's own clock, which begins at `shown`. Gives the same day
 * at the picked time, or null when none was picked.
 */
export async function pickTimeOfDay(shown: Date): Promise<Date | null> {
  if (!hasNativeParts("RNCTimePicker")) return null;
  try {
    // The dialog comes with its first use.
    const { DateTimePickerAndroid } = await import("@react-native-community/datetimepicker");
    dismiss = () => void DateTimePickerAndroid.dismiss("time").catch(() => {});
    return await new Promise((resolve, reject) =>
      DateTimePickerAndroid.open({
        mode: "time",
        display: "clock",
        value: shown,
        onValueChange: (_, picked) => resolve(picked),
        onDismiss: () => resolve(null),
        onError: reject,
      }),
    );
  } catch {
    // It couldn't open.
    return null;
  }
}
