const PULL_DISTANCE = 72;
/** A wheel keeps sending small steps; a longer pause than this starts a new pull. */
const WHEEL_PAUSE_MS = 250;

/** Calls back when the content of a scroll view is pulled down beyond its top, by finger, mouse or wheel. */
export function onPull(scroller: HTMLElement, pulled: () => void): () => void {
  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };
  const atTop = () => scroller.scrollTop <= 0;

  let startY: number | null = null;
  const start = (y: number | undefined) => {
    startY = atTop() && y !== undefined ? y : null;
  };
  const move = (y: number | undefined) => {
    if (startY === null || y === undefined || y - startY < PULL_DISTANCE) return;
    startY = null;
    if (atTop()) pulled();
  };
  scroller.addEventListener("touchstart", (event) => start(event.touches[0]?.clientY), options);
  scroller.addEventListener("touchmove", (event) => move(event.touches[0]?.clientY), options);
  scroller.addEventListener("mousedown", (event) => start(event.clientY), options);
  scroller.addEventListener(
    "mousemove",
    (event) => (event.buttons === 1 ? move(event.clientY) : start(undefined)),
    options,
  );

  let wheeled = 0;
  let lastWheel = 0;
  scroller.addEventListener(
    "wheel",
    (event) => {
      const goesOn = event.timeStamp - lastWheel < WHEEL_PAUSE_MS;
      lastWheel = event.timeStamp;
      if (!atTop() || event.deltaY >= 0) {
        wheeled = 0;
        return;
      }
      const before = goesOn ? wheeled : 0;
      wheeled = before - event.deltaY;
      if (before < PULL_DISTANCE && wheeled >= PULL_DISTANCE) pulled();
    },
    options,
  );
  return () => listening.abort();
}
