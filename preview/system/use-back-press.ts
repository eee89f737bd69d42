import { useEffect, useEffectEvent } from "react";

/** Takes the back button while something of the phone's own lies before the app. */
export function useBackPress(pressed: () => void): void {
  const press = useEffectEvent(pressed);
  useEffect(() => {
    const take = (event: KeyboardEvent) => {
      if (event.key !== "Escape") return;
      event.stopImmediatePropagation();
      event.preventDefault();
      press();
    };
    // While the press is still on its way down, before the app's own modals see it.
    document.addEventListener("keydown", take, true);
    return () => document.removeEventListener("keydown", take, true);
  }, []);
}
