/** A text as a form sends it in an address. The phone's own URLSearchParams leaves out some marks. */
export const formText = (text: string): string =>
  encodeURIComponent(text)
    .replace(/[!'()~]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`)
    .replace(/%20/g, "+");

/** The query of an address with its "?"; pairs without a value are left out, "" without any. */
export function formQuery(pairs: Record<string, string | null | undefined>): string {
  const given = Object.entries(pairs).flatMap(([name, value]) =>
    value ? [`${name}=${formText(value)}`] : [],
  );
  return given.length > 0 ? `?${given.join("&")}` : "";
}
