import { announce } from "./announce";
import { briefNews } from "./brief-news";
import { controlGone, controls, nameOf } from "./controls";
import { speakSettled } from "./in-front";
import { comesOfPress, lastStay } from "./kept-focus";
import { steadyNow } from "./steady-clock";

/** A list that it has changed has come anew by then. What goes later goes for another reason. */
const SHOWS_MS = 2000;

/**
 * For what a press begins. The answer is called once that is done: when the control has gone with it, nothing else
 * would tell whoever listens.
 */
export function jobBegins(): () => void {
  const stay = lastStay();
  if (!stay || !comesOfPress()) return () => {};
  const { control, props } = stay;
  const words = [nameOf(props), "Done"].filter(Boolean).join(". ");
  // A page that it has led on to says its own name: there the user hasn't been yet.
  const begunAt = steadyNow();
  const tell = () => {
    // What says more is heard, too.
    if ((briefNews.get()?.at ?? 0) >= begunAt) return;
    speakSettled(control.dialog, () => lastStay() && announce(words));
  };
  return () => {
    if (!controls.has(control)) return tell();
    const stop = controlGone.subscribe((gone) => gone === control && tell());
    setTimeout(stop, SHOWS_MS);
  };
}
