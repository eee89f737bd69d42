/*
 * Answers the app's requests about what an account has switched on or connected, takes in the
 * texts and events its phone uploads, and sets the monthly budget. Each handler finds the account
 * from the request, then reads or changes that account's state in the world. Both upload routes
 * share one helper, which stores the phone's time zone before the items are read.
 */
import {
  accountOf,
  bodyOf,
  createRoutes,
  type Fields,
  isRecord,
  type RequestContext,
  type Routes,
  textOf,
} from "../http";
import { refuse } from "../refuse";
import type { World } from "../world";
import { budgetOf, budgetText, noticeSpentBudget } from "./budget";
import { calendarOf, takeEvents } from "./calendar";
import { gmailLink } from "./gmail";
import { ledgerOf, takeTexts } from "./ledger";
import { mailboxOf } from "./mailbox";
import { phoneZoneOf } from "./phone-time";
import { paiseOf } from "./rupees";

/** What the user has connected: texts, the calendar and mail; and the budget. */
export function connectionRoutes(world: World): Routes {
  const routes = createRoutes();

  routes.get("/assistant/me", (context) => {
    const account = accountOf(context);
    const { address } = mailboxOf(world, account);
    return context.json({
      sms_enabled: ledgerOf(world, account).isOn,
      calendar_enabled: calendarOf(world, account).isOn,
      gmail_connected: address !== "",
      gmail_email: address,
      monthly_budget: budgetText(world, account),
    });
  });

  routes.post("/assistant/sms", async (context) => {
    const { enabled } = await bodyOf(context);
    // Only a literal true switches texts on; a missing field, 1 or "true" as a string switches
    // them off. Just the flag changes, so payments and parcels already in the ledger stay.
    ledgerOf(world, accountOf(context)).isOn = enabled === true;
    return context.json({ sms_enabled: enabled === true });
  });

  routes.post("/assistant/calendar", async (context) => {
    const { enabled } = await bodyOf(context);
    calendarOf(world, accountOf(context)).isOn = enabled === true;
    return context.json({ calendar_enabled: enabled === true });
  });

  /** What the phone sends, with its time zone. */
  const uploadOf = async (context: RequestContext): Promise<Fields[]> => {
    const { items, tz_offset_minutes: offset } = await bodyOf(context);
    if (!Array.isArray(items)) refuse(400, "The request could not be read.");
    // Has to come before the items are read, because takeTexts dates each text by the phone's
    // time.
    if (typeof offset === "number") phoneZoneOf(world, accountOf(context)).offsetMinutes = offset;
    // Entries that aren't records are dropped, so one bad item doesn't fail the upload.
    return items.filter(isRecord);
  };

  routes.post("/assistant/ledger", async (context) => {
    const texts = await uploadOf(context);
    return context.json({ deliveries: takeTexts(world, accountOf(context), texts) });
  });

  routes.post("/assistant/calendar/events", async (context) => {
    const events = await uploadOf(context);
    takeEvents(world, accountOf(context), events);
    return context.json({ ok: true });
  });

  const budgetRecord = (context: RequestContext, taskId: unknown) => {
    const account = accountOf(context);
    const notice = noticeSpentBudget(world, account, textOf(taskId));
    return context.json({ monthly_budget: budgetText(world, account), ...notice });
  };

  routes.post("/assistant/budget", async (context) => {
    const { amount, thread_id } = await bodyOf(context);
    // The check is against undefined because 0 is an amount too and has to be stored.
    const paise = paiseOf(textOf(amount));
    if (paise === undefined) refuse(400, "Tell me the monthly budget as an amount.");
    // An amount of 0 is no budget.
    else budgetOf(world, accountOf(context)).amount = paise;
    // Runs after the new amount is stored, so the reply and its notice go by that amount.
    return budgetRecord(context, thread_id);
  });

  routes.post("/assistant/budget/watch", async (context) =>
    budgetRecord(context, (await bodyOf(context)).thread_id),
  );

  routes.get("/assistant/gmail/start", (context) =>
    context.json({ url: gmailLink(world, accountOf(context), context) }),
  );

  return routes;
}
