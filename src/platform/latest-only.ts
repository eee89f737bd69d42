/**
 * For what can begin anew before it has ended, when only the latest counts. Each call leaves the last one, and
 * gives whether the new one is still the latest.
 */
export function latestOnly(): () => () => boolean {
  let latest = 0;
  return () => {
    latest += 1;
    const own = latest;
    return () => own === latest;
  };
}
