/** The language and region that dates and times are written in, as in "en-IN"; "" when unknown. */
export function deviceLocale(): string {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().locale;
  } catch {
    return "";
  }
}
