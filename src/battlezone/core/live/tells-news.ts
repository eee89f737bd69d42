import { replaceEqualDeep } from "@tanstack/react-query";
import { fieldsOf } from "../../../services/http/json-record";

const isSame = (known: unknown, told: unknown) => replaceEqualDeep(known, told) === known;

/** Whether a record tells anything that `known` ones don't. One that is only older tells nothing. */
export function tellsNews(told: unknown, known: readonly unknown[]): boolean {
  if (known.some((one) => isSame(one, told))) return false;
  if (typeof told === "number") {
    // Others may have counted on in between, and a clock runs down in an older copy, too.
    return known.every((one) => typeof one !== "number" || told > one);
  }
  if (Array.isArray(told)) {
    const items = new Set(known.flat().map((item) => JSON.stringify(item)));
    return told.some((item) => !items.has(JSON.stringify(item)));
  }
  const members = Object.entries(fieldsOf(told));
  return (
    members.length === 0 ||
    members.some(([name, member]) => {
      const before = known.map((one) => fieldsOf(one)[name]);
      return tellsNews(member, [...new Set(before)]);
    })
  );
}
