/** Told while the camera sends nothing: its line is joined anew, or another app has taken it. */
export const NO_PICTURE = "Waiting for the picture.";

/** Whether the issue line of a detector means that the camera cannot be used at all. */
export function cameraFault(issue: string): boolean {
  return (
    issue === NO_PICTURE ||
    issue.startsWith("Allow the camera") ||
    issue.startsWith("Could not open") ||
    issue === "Face model did not load."
  );
}
