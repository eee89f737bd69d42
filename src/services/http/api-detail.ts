import { fieldsOf } from "./json-record";

/** The server's own words for a failure; "" when the answer has none. */
export function formatApiDetail(answer: unknown): string {
  const { detail } = fieldsOf(answer);
  if (typeof detail === "string") return detail;
  const words = (Array.isArray(detail) ? detail : [detail]).map((entry) =>
    typeof entry === "string" ? entry : String(fieldsOf(entry).msg ?? ""),
  );
  return words.filter(Boolean).join("; ");
}
