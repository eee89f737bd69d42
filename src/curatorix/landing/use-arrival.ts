import { useEffect, useEffectEvent, useState } from "react";

interface ArrivalOptions {
  /** "" until the share is on the server. */
  id: string;
  /** Why it isn't there; "" while it may still get there by itself. */
  error: string;
  /** Sends it once more; settles when that has ended, well or not. */
  onTryAgain: () => Promise<unknown>;
  onArrived: () => void;
}

/** Lets a save wait for a share that isn't on the server yet. */
export function useArrival({ id, error, onTryAgain, onArrived }: ArrivalOptions) {
  const [isWaiting, setWaiting] = useState(false);
  const [isTryingAgain, setTryingAgain] = useState(false);
  const isOver = id !== "" || (error !== "" && !isTryingAgain);

  const goOn = useEffectEvent(() => {
    setWaiting(false);
    if (id) onArrived();
  });
  useEffect(() => {
    if (isWaiting && isOver) goOn();
  }, [isWaiting, isOver]);

  return {
    isWaiting,
    wait() {
      if (isWaiting) return;
      setWaiting(true);
      if (!error) return;
      setTryingAgain(true);
      void onTryAgain().finally(() => setTryingAgain(false));
    },
  };
}
