/*
 * Checks which opener, tag and mood a contact gets from tone, voice, notes and a captured chat.
 * The first two tables go without a chat; the last test adds one that is usable, blank or
 * unreadable.
 */
import type { ContactThread } from "../../services/writing/threads-client";
import { contactOpenerPack } from "./opener-pack";

/**
 * The id is what the captured chats below match by their thread_id.
 */
const withTone = (tone: string, voice = ""): ContactThread => ({
  id: "7",
  app_package: "",
  contact_name: "Diya",
  title: "Diya",
  tone,
  goal: "",
  relationship: "",
  closeness: "",
  voice,
  summary: "",
  last_active_at: null,
});

// "casually sincere" holds two style words; sincere stands earlier in the list of styles, so it
// wins.
test.each([
  ["", "this thread's gone quiet. tap in.", /^Quiet opener/, "your cadence", "curious"],
  ["casual", "wait what happened after that", /^Quiet opener/, "your cadence", "curious"],
  [
    "casually sincere",
    "i've been thinking about this",
    /^Warm and/,
    "your cadence",
    "open & steady",
  ],
  ["SINCERE, PLAYFUL", "still thinking about that", /^Playful/, "low pressure", "nostalgic & warm"],
])("the tone %j opens with %j", (tone, primary, helper, tag, feelLabel) => {
  const pack = contactOpenerPack(withTone(tone));
  expect(pack).toMatchObject({ primary, tag, feelLabel });
  expect(pack.helper).toMatch(helper);
  expect(pack.alternates).toHaveLength(3);
});

// Notes are matched in their own case, unlike tone and voice, so "Warm" doesn't count. One
// character at most may stand between "low" and "pressure".
test.each([
  ["be warm", "low pressure"],
  ["Warm, please", "your cadence"],
  ["lowpressure", "low pressure"],
  ["low-pressure", "low pressure"],
])("the notes %j give the tag %j", (instructions, tag) => {
  expect(contactOpenerPack(withTone(""), { instructions }).tag).toBe(tag);
});

test("a captured chat gives the opener, which isn't offered twice", () => {
  const snapshotJson = JSON.stringify({ thread_id: "7", suggestions: [" YOU pick the spot "] });
  const pack = contactOpenerPack(withTone("playful", "Short LINES"), { snapshotJson });
  expect(pack.primary).toBe("YOU pick the spot");
  // In lower case the opener equals one of the three alternates, which leaves two.
  expect(pack.alternates).toEqual([expect.stringContaining("pasta"), "still up?"]);
  expect(pack.feelBody).toBe("Responds best when you match this cadence: short lines.");

  const blank = JSON.stringify({ thread_id: "7", suggestions: ["  "] });
  // The blank suggestion is trimmed to nothing, so the line of the playful style steps in.
  const ownLine = contactOpenerPack(withTone("playful"), { snapshotJson: blank }).primary;
  expect(ownLine).toBe("still thinking about that");
  // Here suggestionLine falls back to its own line for a playful tone, which comes before the
  // style's.
  const unread = contactOpenerPack(withTone("playful"), { snapshotJson: "{" }).primary;
  expect(unread).toBe("okay but that was actually cute");
});
