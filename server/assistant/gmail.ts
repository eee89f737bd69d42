import { html } from "hono/html";
import type { Account } from "../accounts";
import { MINUTE } from "../clock";
import { createRoutes, type RequestContext, type Routes } from "../http";
import { page } from "../page";
import { stateOf, type World } from "../world";
import { mailboxOf } from "./mailbox";

const LINK_HOLDS = 15 * MINUTE;

/** Whose mail a link connects, and until when. */
const linksOf = stateOf(() => new Map<string, { account: Account; until: number }>());

/**
 * The address of a page that connects the account's mail. A browser opens it, so it names no device
 * key: its token is good for one consent.
 */
export function gmailLink(world: World, account: Account, context: RequestContext): string {
  const token = crypto.randomUUID();
  linksOf(world).set(token, { account, until: world.clock.now() + LINK_HOLDS });
  return new URL(`/gmail/${token}`, context.req.url).href;
}

/** The page on which somebody lets the assistant at their mail. */
export function gmailRoutes(world: World): Routes {
  const routes = createRoutes();

  const accountFor = (token: string): Account | undefined => {
    const link = linksOf(world).get(token);
    return link && link.until > world.clock.now() ? link.account : undefined;
  };

  routes.get("/gmail/:token", (context) => {
    const account = accountFor(context.req.param("token"));
    if (!account) return context.html(EXPIRED, 410);
    const content = html`<p>May the assistant of KIRU ZOLT read the mail of ${addressOf(account)}, and send what you
      approve?</p>
      <form method="post"><button class="open">Allow</button></form>`;
    return context.html(page("Connect Gmail", String(content)));
  });

  routes.post("/gmail/:token", (context) => {
    const token = context.req.param("token");
    const account = accountFor(token);
    if (!account) return context.html(EXPIRED, 410);
    linksOf(world).delete(token);
    mailboxOf(world, account).address = addressOf(account);
    return context.html(page("Gmail is connected", "<p>You can go back to KIRU ZOLT now.</p>"));
  });

  return routes;
}

const EXPIRED = page(
  "Connect Gmail",
  "<p>This link has been used, or is too old. Tap Gmail in the app once more.</p>",
);

const addressOf = ({ email, username }: Account): string =>
  email || `${username || "you"}@gmail.example`;
