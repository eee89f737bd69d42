/** A sent code that waits to be typed. */
export interface PhoneConfirmation {
  /**
   * Done once the phone has proven its number by itself: it has read the SMS, or needed none. Then `confirm` takes
   * whatever is typed.
   */
  whenProven: Promise<void>;
  /** The ID token of the user whom the code proves; null when the service knows of none. */
  confirm: (code: string) => Promise<string | null>;
}
