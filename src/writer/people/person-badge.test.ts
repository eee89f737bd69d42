import type { ContactThread } from "../../services/writing/threads-client";
import { personBadgeChrome } from "./person-badge";
import { personaBits } from "./persona-bits";

const person = (fields: Partial<ContactThread>) =>
  ({ contact_name: "Diya", ...fields }) as ContactThread;

test.each<[Partial<ContactThread>, string, string]>([
  [{}, "New", "new"],
  [{ closeness: "close", relationship: "match" }, "New", "new"],
  [{ tone: "playful", goal: "plans", contact_name: "+91 (99) 000-45612" }, "New", "new"],
  [{ tone: "playful", contact_name: "" }, "New", "new"],
  [{ tone: "playful", contact_name: "7 Eleven" }, "Playful", "online"],
  [{ tone: "Sincere but Playful", closeness: "close" }, "Playful", "online"],
  [{ tone: "sincere, casual" }, "Casual", "away"],
  [{ tone: "Sincere" }, "Deep chat", "online"],
  [{ tone: "dry", relationship: " Match ", closeness: "new" }, "Warming up", "online"],
  [{ tone: "dry", closeness: "warming up" }, "Warming up", "online"],
  [{ goal: "plans", closeness: "new" }, "New chat", "away"],
  [{ tone: "dry", closeness: "close" }, "Deep chat", "online"],
  [{ tone: " Dry " }, "dry", "online"],
  [{ goal: "plans" }, "Open", "online"],
])("%j is badged %s", (fields, label, status) => {
  expect(personBadgeChrome(person(fields))).toMatchObject({
    badge: { label },
    status,
    needsSetup: status === "new",
  });
});

test.each<[Partial<ContactThread>, string, string]>([
  [{ tone: " Dry ", goal: "" }, "Dry", "say hi"],
  [{ goal: " plans ", summary: "Cake" }, "open", "plans"],
  [{ summary: "\n Which cake?\nMango." }, "Which cake?", ""],
  [{ summary: " " }, "No persona yet", ""],
])("the line under %j", (fields, primary, secondary) => {
  const bare = primary === "No persona yet";
  expect(personaBits(person(fields))).toEqual({ primary, secondary, bare });
});
