import { draftAt } from "./drafts";
import { tellAccount } from "./http/account-keys";
import { endSession } from "./http/ended-sessions";
import { keptByAccount } from "./kept";
import { editsAt } from "./saved-texts/saved-texts";

const toolOf = keptByAccount(() => ({ typed: "" }), { isTyped: true });
const at = (deviceKey: string) => {
  const session = { apiBaseUrl: "", deviceKey };
  return {
    session,
    message: draftAt(deviceKey, "room", "r1"),
    note: editsAt<"note">([deviceKey, "find", "f1"]),
    tool: () => toolOf(session, "fix"),
    texts() {
      return [this.message.get(), this.note.get().note?.typed, this.tool().typed];
    },
  };
};

test.each([
  [true, ["On its way\nNew", "Tea, late", "See you"]],
  [false, ["", undefined, ""]],
])(
  "of who is put out (%p) the typed texts come back with their account: %j",
  async (isPutOut, back) => {
    const [old, other, own] = ["old", "other", "own"].map((key) => at(`${key} ${isPutOut}`));
    if (!old || !other || !own) throw new Error("Three keys");
    tellAccount(old.session, "asha");
    old.message.type("On its way");
    const late = old.message.send(() => Promise.reject(new Error("401")));
    old.message.type("New");
    old.note.type("note", "Tea", "Tea, late");
    old.tool().typed = "See you";
    endSession(old.session, isPutOut);
    await late.catch(() => {});

    tellAccount(other.session, "leo");
    expect(other.texts()).toEqual(["", undefined, ""]);
    tellAccount(own.session, "asha");
    expect(own.texts()).toEqual(back);
    expect(old.message.get()).toBe("");
  },
);
