/** Whether the issue line of a detector means that the camera cannot be used at all. */
export function cameraFault(issue: string): boolean {
  return (
    issue.startsWith("Allow the camera") ||
    issue.startsWith("Could not open") ||
    issue === "Face model did not load."
  );
}
