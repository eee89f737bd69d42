/** Whether the server is still at it. */
export const isWaitingStatus = (status: string): boolean => status === "pending";

/** How an analysis in a list has ended, or that it hasn't. */
export function statusLabel(status: string): string {
  if (status === "failed") return "Failed";
  if (status === "cancelled") return "Stopped";
  return isWaitingStatus(status) ? "Analyzing" : "Ready";
}
