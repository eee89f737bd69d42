/** On phones an aborted signal doesn't say why, and the live video's client can't leave without it. */

interface Controller {
  signal: object;
  abort: (reason?: unknown) => void;
}

/** Makes every aborted signal give its reason. Does nothing where signals do so by themselves. */
export function installAbortReason(): void {
  const signal = AbortSignal.prototype;
  if ("reason" in signal) return;
  const reasons = new WeakMap<object, unknown>();
  const controller: Controller = AbortController.prototype;
  const { abort } = controller;
  controller.abort = function (reason = new Error("This operation was aborted")) {
    // The first reason stays.
    if (!reasons.has(this.signal)) reasons.set(this.signal, reason);
    abort.call(this);
  };
  Object.defineProperty(signal, "reason", {
    get(this: object) {
      return reasons.get(this);
    },
  });
}
