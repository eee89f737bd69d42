/** Lets the app leave a web socket without hearing of it as a failure. */

interface CloseEvent {
  code?: number;
  reason?: string;
  wasClean?: boolean;
}

interface Socket {
  close?: (code?: number, reason?: string) => void;
  /** The app has closed it. */
  __bzLeaving?: boolean;
}

interface SocketClass {
  prototype: Socket;
  __bzSignal?: boolean;
}

/** The end of a connection that the app has closed itself: always a normal one. */
export function cleanLeave(event: CloseEvent): CloseEvent {
  if (event.wasClean || event.code === 1000) return event;
  return { code: 1000, reason: event.reason ?? "", wasClean: true };
}

/**
 * Changes what `onerror` and `onclose` hear once the app has called `close`. Patches the class, since
 * the live video opens sockets of its own.
 */
export function installSignalClose(socketClass: SocketClass | undefined = globalThis.WebSocket) {
  const close = socketClass?.prototype.close;
  if (!socketClass || !close || socketClass.__bzSignal) return;

  socketClass.prototype.close = function (code, reason) {
    this.__bzLeaving = true;
    return close.call(this, code, reason);
  };
  hearWhenLeaving(socketClass.prototype, "onerror", () => null);
  hearWhenLeaving(socketClass.prototype, "onclose", cleanLeave);
  socketClass.__bzSignal = true;
}

/** Gives a handler property's handlers another event, or none, while the app is leaving. */
function hearWhenLeaving<E>(
  prototype: Socket,
  name: string,
  whenLeaving: (event: E) => E | null,
): void {
  const property = findProperty(prototype, name);
  const store = property?.set;
  if (!property?.get || !store) return;
  Object.defineProperty(prototype, name, {
    ...property,
    configurable: true,
    set(this: Socket, handler?: ((event: E) => void) | null) {
      const heard = (event: E) => {
        const passed = this.__bzLeaving ? whenLeaving(event) : event;
        if (passed) handler?.call(this, passed);
      };
      store.call(this, handler ? heard : null);
    },
  });
}

/** Some platforms define the property on a class above. */
function findProperty(prototype: object | null, name: string): PropertyDescriptor | undefined {
  if (!prototype) return undefined;
  return (
    Object.getOwnPropertyDescriptor(prototype, name) ??
    findProperty(Object.getPrototypeOf(prototype), name)
  );
}
