import { accountsOf } from "./accounts";
import type { World } from "./world";

/** The name that others see: "" for somebody who has given none, or whose account is gone. */
export function nameOf(world: World, userId: string): string {
  const person = accountsOf(world).get(userId);
  return person?.display_name || person?.username || "";
}

/** Nobody signs in as the people of this world without an address: they act by themselves. */
export function actsByItself(world: World, userId: string): boolean {
  const person = accountsOf(world).get(userId);
  return person !== undefined && !person.email && !person.phone;
}
