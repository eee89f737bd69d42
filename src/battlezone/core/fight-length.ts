export function lengthLabel(minutes: number): string {
  return minutes === 1 ? "1 minute" : `${minutes} minutes`;
}

/** Where there is less room: "15 mins" */
export const shortLength = (minutes: number): string =>
  minutes === 1 ? "1 min" : `${minutes} mins`;

/** The minutes typed for a fight, 1 to 60, or null. */
export function lengthMinutes(text: string): number | null {
  const minutes = /^\d\d?$/.test(text.trim()) ? Number(text) : 0;
  return minutes >= 1 && minutes <= 60 ? minutes : null;
}
