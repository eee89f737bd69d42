/** What the store calls the user: the first word of the name, as names are written. */
export function storeName(displayName = ""): string {
  const [first = ""] = displayName.trim().split(/\s+/);
  const [initial = "", ...rest] = first.toLowerCase();
  return initial.toUpperCase() + rest.join("") || "You";
}
