/*
 * Shows a cue as a row with a lamp, or as a bare green dot once its kind is "locked", and keeps
 * quick changes from flickering past. The incoming text first goes through `useHeldCue`; only what
 * that lets out is classified and drawn.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { steadyNow } from "../../../../platform/steady-clock";
import { stan } from "../../../core/look/stan";
import { CueRow } from "../../../stages/CueRow";
import { cueHold, cueKind } from "./cue-hold";

/** What the camera makes of a fighter, in words that stay long enough to be read. */
export function EyeCue({ text }: { text: string }) {
  const shown = useHeldCue(text);
  if (!shown) return null;
  const kind = cueKind(shown);
  if (kind === "locked") {
    return <View accessible role="img" aria-label={shown} style={styles.lamp} />;
  }
  return <CueRow hasLamp text={shown} isGood={kind !== "problem"} />;
}

function useHeldCue(text: string): string {
  const [shown, setShown] = useState({ text, since: 0 });
  // Each new text cancels the pending timer, so a cue replaced while it waits never appears. The
  // wait counts from `since`, so starting over doesn't prolong it.
  useEffect(() => {
    if (text === shown.text) return;
    const show = () => setShown({ text, since: steadyNow() });
    const timer = setTimeout(show, cueHold(shown, text, steadyNow()));
    return () => clearTimeout(timer);
  }, [text, shown]);
  return shown.text;
}

const styles = StyleSheet.create({
  lamp: { width: 10, height: 10, borderRadius: 5, backgroundColor: stan.formOk },
});
