/** The beat at which Android runs an app, and stops it while another one is in front. */

const FRAME_MS = 16;

/**
 * In each frame views first hear the script's commands and then change (MountItemDispatcher.kt), and after that
 * the script's turn comes. While the activity is paused, behind other apps and Android's own questions, there are
 * no frames and no timers (JavaTimerManager.kt, FabricUIManager.java): all that was due comes with the return.
 */
export function createFrames() {
  let isPaused = false;
  let isAsked = false;
  const commands: (() => void)[] = [];
  /** The latest one has all that the ones before it had. */
  let change = () => {};
  /** By their timers, as the script may clear those. */
  const held = new Map<unknown, () => void>();

  const finish = () => {
    if (isPaused) return;
    const due = [...commands.splice(0), change];
    change = () => {};
    for (const act of due) act();
  };
  const draw = () => {
    isAsked = false;
    if (isPaused) return;
    finish();
    for (const [id, act] of held) {
      held.delete(id);
      setTimeout(act);
    }
  };
  const ask = () => {
    if (isAsked || isPaused) return;
    isAsked = true;
    setTimeout(draw, FRAME_MS - (Date.now() % FRAME_MS));
  };
  const clear = (id: unknown) => {
    held.delete(id);
    clearTimeout(id as NodeJS.Timeout);
  };

  return {
    isPaused: () => isPaused,
    pause(isNow: boolean): void {
      isPaused = isNow;
      if (!isNow) ask();
    },
    command(act: () => void): void {
      commands.push(act);
      ask();
    },
    /** Whoever looks at the screen sees a whole frame. */
    finish,
    change(act: () => void): void {
      change = act;
      ask();
    },
    /** What the script knows as its own. */
    timers: {
      setTimeout(act: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) {
        const run = () => (isPaused ? held.set(id, run) : act(...args));
        const id: NodeJS.Timeout = setTimeout(run, ms);
        return id;
      },
      setInterval(act: () => void, ms?: number) {
        const run = () => (isPaused ? held.set(id, run) : act());
        const id: NodeJS.Timeout = setInterval(run, ms);
        return id;
      },
      requestAnimationFrame(act: (now: number) => void) {
        const id = {};
        held.set(id, () => act(Date.now()));
        ask();
        return id;
      },
      clearTimeout: clear,
      clearInterval: clear,
      cancelAnimationFrame: clear,
    },
  };
}

export type Frames = ReturnType<typeof createFrames>;
