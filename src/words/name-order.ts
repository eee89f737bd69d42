/** Sorts names as the phone's locale does. With `localeCompare` a phone makes a collator for each comparison. */
export const compareNames = new Intl.Collator(undefined, { sensitivity: "base" }).compare;
