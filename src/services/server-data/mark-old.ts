import type { Query } from "@tanstack/react-query";

/**
 * An answer is old: it is asked for anew, at once where it shows, else when it shows again. A load
 * that is under way may have been answered before; then another one follows it.
 */
export function markOld(query: Query): void {
  query.invalidate();
  const load = query.promise;
  if (load) {
    const askAgain = () => {
      if (!query.state.isInvalidated) markOld(query);
    };
    load.then(askAgain, askAgain);
    return;
  }
  // Not at once: several marks for one change, or a reload by hand after it, are one load.
  const { errorUpdateCount } = query.state;
  setTimeout(() => {
    const { isInvalidated, errorUpdateCount: failures } = query.state;
    const isAsked = !isInvalidated || query.promise || failures > errorUpdateCount;
    if (!isAsked && query.isActive()) query.fetch().catch(() => {});
  });
}
