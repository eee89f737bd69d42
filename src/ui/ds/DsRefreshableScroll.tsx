/*
 * Adds pull-to-refresh in the theme's colours to a scroll view that keeps to the keyboard. A pull
 * runs `onRefresh` and shows the spinner until that settles, unless the caller steers it with
 * `refreshing`.
 */
import { type ComponentProps, useState } from "react";
import { RefreshControl } from "../../platform/scrolling/refresh-control";
import { KeyboardScrollView } from "../keyboard/KeyboardScrollView";
import { useDsTheme } from "../look/theme";

interface DsRefreshableScrollProps extends ComponentProps<typeof KeyboardScrollView> {
  onRefresh: () => unknown;
  /** Left out, the spinner turns until the promise of `onRefresh` has settled. */
  refreshing?: boolean;
}

export function DsRefreshableScroll({ onRefresh, refreshing, ...props }: DsRefreshableScrollProps) {
  const { scheme } = useDsTheme();
  const [isWaiting, setWaiting] = useState(false);

  const refresh = async () => {
    setWaiting(true);
    try {
      // Awaited inside the `try`, so a throw and a rejection both end here and the spinner is
      // still stopped below. A plain value counts as settled at once.
      await onRefresh();
    } catch {
      // The screen that refreshes tells of its failures.
    }
    setWaiting(false);
  };

  return (
    <KeyboardScrollView
      {...props}
      refreshControl={
        <RefreshControl
          refreshing={refreshing ?? isWaiting}
          onRefresh={refresh}
          tintColor={scheme.primary}
          colors={[scheme.primary]}
          progressBackgroundColor={scheme.surfaceElevated}
        />
      }
    />
  );
}
