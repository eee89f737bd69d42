/** By which sign-in the user is known who wants their account deleted, with what proves it. */
export type DeleteAccountRequest =
  { provider: "google" } | { provider: "email"; email: string; password: string };
