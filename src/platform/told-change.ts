import type { PressableProps } from "react-native";
import { announce } from "./announce";
import { newsOf } from "./control-news";
import type { Control } from "./controls";
import { speakSettled } from "./in-front";
import { comesOfPress, lastStay } from "./kept-focus";
import { steadyNow } from "./steady-clock";

/** A control is drawn anew. When it was pressed last, whoever listens hears what it has come to say. */
export function controlDrawn(control: Control, props: PressableProps): void {
  const before = control.props;
  control.props = props;
  const stay = lastStay();
  if (stay?.control !== control) return;
  // What it has started can take its time.
  if (before["aria-busy"] || before.disabled) stay.at = steadyNow();
  const news = newsOf(stay.props, props);
  if (!news || news === newsOf(stay.props, before) || !comesOfPress()) return;
  speakSettled(control.dialog, () => {
    // What it only passes through isn't said.
    if (lastStay() === stay && news === newsOf(stay.props, control.props)) announce(news);
  });
}
