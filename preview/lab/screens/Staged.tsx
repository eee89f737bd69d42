import { type ReactNode, useEffect, useState } from "react";
import { HomeGlowFill } from "../../../src/ui/glow/HomeGlowFill";
import { phone } from "../../phone";

interface StagedProps {
  /** Puts in place what the screen is to show. */
  prepare?: () => Promise<unknown>;
  children: ReactNode;
}

/** A screen of Vazuva Vive by itself, once its stage is set. */
export function Staged({ prepare, children }: StagedProps) {
  const [isReady, setReady] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the stage is set once
  useEffect(() => {
    // Screens are looked at without the phone's questions over them.
    phone.setPermissions({ camera: "granted", microphone: "granted" });
    void Promise.resolve(prepare?.()).then(() => setReady(true));
  }, []);
  return (
    <>
      <HomeGlowFill />
      {isReady && children}
    </>
  );
}
