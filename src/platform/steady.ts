import { useLayoutEffect, useRef, useState } from "react";

type Functions = Record<string, (...values: never[]) => unknown>;

/**
 * The functions of the latest drawing under ones that never change: what they are handed to isn't drawn
 * anew for them.
 */
export function useSteady<F extends Functions>(functions: F): F {
  const latest = useRef(functions);
  useLayoutEffect(() => {
    latest.current = functions;
  });
  const [steady] = useState(() => {
    const names = Object.keys(functions);
    return Object.fromEntries(
      names.map((name) => [name, (...values: never[]) => latest.current[name]?.(...values)]),
    ) as F;
  });
  return steady;
}
