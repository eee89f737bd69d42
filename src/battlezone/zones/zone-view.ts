import type { PrivateZone } from "../core/clients/zones-client";

/** What the user sees of a zone: its inside, one of its doors, or that it is over. */
export function zoneView({ status, you_are_inside }: PrivateZone) {
  if (status === "ended") return "ended";
  if (you_are_inside) return "inside";
  return status === "empty" ? "empty" : "enter";
}
