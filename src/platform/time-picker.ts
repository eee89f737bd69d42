import { hasNativeParts } from "./native-parts";

let dismiss = () => {};

/** Closes the phone's clock, which would stay over whatever opens next. */
export const closeClock = (): void => dismiss();

/**
 * Lets the user pick a time of day, a text like 19:30, on the phone's own clock, which begins at `shown`.
 * Null when none was picked.
 */
export async function pickTimeOfDay(shown: string): Promise<string | null> {
  if (!hasNativeParts("RNCTimePicker")) return null;
  try {
    // The dialog comes with its first use.
    const { DateTimePickerAndroid } = await import("@react-native-community/datetimepicker");
    dismiss = () => void DateTimePickerAndroid.dismiss("time").catch(() => {});
    return await new Promise((resolve, reject) =>
      DateTimePickerAndroid.open({
        mode: "time",
        display: "clock",
        // The dialog takes a moment, and knows what a zone's clocks were on any day; the phone's engine goes
        // by today's. In UTC they agree, and no summer time skips what is picked.
        value: new Date(`2000-01-01T${shown}Z`),
        timeZoneName: "GMT",
        onValueChange: (_, picked) => resolve(picked.toISOString().slice(11, 16)),
        onDismiss: () => resolve(null),
        onError: reject,
      }),
    );
  } catch {
    // It couldn't open.
    return null;
  }
}
