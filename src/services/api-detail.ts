/** The server's own words for a failure; the fallback when the answer has none. */
export function formatApiDetail(answer: unknown, fallback: string): string {
  const detail = memberOf(answer, "detail");
  if (typeof detail === "string") return detail;
  const words = Array.isArray(detail)
    ? detail.map((entry) => (typeof entry === "string" ? entry : messageOf(entry)))
    : [messageOf(detail)];
  return words.filter(Boolean).join("; ") || fallback;
}

const messageOf = (value: unknown) => String(memberOf(value, "msg") ?? "");

function memberOf(value: unknown, name: string): unknown {
  return typeof value === "object" && value !== null && !Array.isArray(value)
    ? (value as Record<string, unknown>)[name]
    : undefined;
}
