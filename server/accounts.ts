import { seedAccounts } from "./accounts.seeds";
import { refuse } from "./refuse";
import { keptFor, stateOf, type World } from "./world";

/** The `user` record of the account calls, and what the account has left to spend. */
export interface Account {
  id: string;
  email: string;
  phone: string;
  username: string;
  display_name: string;
  bio: string;
  credits: number;
}

const WELCOME_CREDITS = 50;

/** Everyone whom the app can meet, whether or not somebody signs in as them. */
export const accountsOf = stateOf(() => new Map<string, Account>(seedAccounts()));

/** The account behind an e-mail address or a phone number, made at its first use. */
export function accountAt(world: World, address: string): Account {
  const accounts = accountsOf(world);
  for (const account of accounts.values()) {
    if ([account.email, account.phone.replaceAll(" ", "")].includes(address)) return account;
  }

  const account: Account = {
    id: crypto.randomUUID(),
    email: "",
    phone: "",
    username: "",
    display_name: "",
    bio: "",
    credits: WELCOME_CREDITS,
    [address.startsWith("+") ? "phone" : "email"]: address,
  };
  accounts.set(account.id, account);
  return account;
}

/** Takes the price of a piece of work before it is done. */
export function spendCredits(account: Account, price: number): void {
  if (account.credits < price) refuse(402, "You are out of credits. Top up to keep writing.");
  account.credits -= price;
}

/** Like `stateOf`, for what each account has of its own: a library, a persona, settings. */
export const accountStateOf = <State>(seed: (account: Account, world: World) => State) =>
  keptFor(seed);
