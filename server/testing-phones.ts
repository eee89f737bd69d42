import { createServer } from "./app";
import { callerOf } from "./testing";

export type Phone = ReturnType<typeof callerOf>;

/** A fresh server, and the signed-in phones of its three people. */
export function startWithPhones() {
  const server = createServer();
  const { controls } = server;
  const phoneOf = (name: string): Phone =>
    callerOf(server, controls.signIn(`${name}@kiru.example`));
  return { server, controls, asha: phoneOf("asha"), zoya: phoneOf("zoya"), leo: phoneOf("leo") };
}
