/** A sent code that waits to be typed. */
export interface PhoneConfirmation {
  /** The ID token of the user whom the code proves; null when the service knows of none. */
  confirm: (code: string) => Promise<string | null>;
}
