/** Grants that the user gives in a system screen and returns from. */
export type KeyboardGrant = "enableIme" | "defaultIme";
