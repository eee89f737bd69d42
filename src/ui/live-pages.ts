import { useEffect } from "react";

const open = new Set<object>();

/** Whether a game is open anywhere, also beneath other pages: whoever is in a fight could lose by its end. */
export const hasLivePage = (): boolean => open.size > 0;

/** For a page that must not be taken down by what opens over it. */
export function useLivePage(isLive: boolean): void {
  useEffect(() => {
    if (!isLive) return;
    const page = {};
    open.add(page);
    return () => {
      open.delete(page);
    };
  }, [isLive]);
}
