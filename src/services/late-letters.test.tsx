import { act, fireEvent, render, screen } from "@testing-library/react-native";
import "../ui/testing";
import { TextInput } from "../ui/text";
import { forgetDrafts, useDraft } from "./drafts";
import { dice, walkSeeds } from "./testing";

const field = () => screen.getByLabelText("Message");

/** A text field as Android has it: all that it tells, and is told, waits for the next frame. */
function openPhone(roll: () => number) {
  const phone = { text: "", typed: "" };
  /** How often the user has changed the text, and how often the app has heard so. */
  let changes = 0;
  let heard = 0;
  /** The text that the app knows to be there, and what it has put in its place since the last frame. */
  let known = "";
  let given: { text: string; heard: number }[] = [];
  let events: (() => void)[] = [];
  let timers: (() => void)[] = [];
  const script: (() => void)[] = [];
  jest
    .spyOn(globalThis, "requestAnimationFrame")
    .mockImplementation((job) => timers.push(() => job(0)));

  const later = (job: () => void) => void events.push(job);
  return {
    phone,
    later,
    type() {
      const letter = "abcdefghijklmnopqrstuvwxyz"[phone.typed.length % 26];
      phone.typed += letter;
      phone.text += letter;
      changes += 1;
      const [text, count] = [phone.text, changes];
      later(() => {
        fireEvent.changeText(field(), text);
        heard = count;
        known = text;
      });
    },
    async frame() {
      // What was typed stays, until the app has heard of it.
      for (const last of given) if (last.heard === changes) phone.text = last.text;
      given = [];
      script.push(...(roll() < 0.5 ? [...events, ...timers] : [...timers, ...events]));
      events = [];
      timers = [];
      const isBusy = roll() < 0.3;
      if (isBusy) return;
      for (const job of script.splice(0)) {
        await act(async () => job());
        const { value } = field().props;
        if (value !== known) given.push({ text: value, heard });
        known = value;
      }
    },
  };
}

let draft: ReturnType<typeof useDraft>;
function Composer() {
  draft = useDraft("asha", "room");
  return <TextInput multiline aria-label="Message" value={draft.text} onChangeText={draft.type} />;
}

test.each(walkSeeds())(
  "whoever types on while texts are sent, and fail, loses nothing, walk %i",
  async (seed) => {
    forgetDrafts();
    const roll = dice(seed);
    const { phone, later, type, frame } = openPhone(roll);
    render(<Composer />);
    let said = "";
    function send() {
      const { text } = draft;
      const isHeard = roll() < 0.5;
      let frames = Math.round(roll() * 40);
      const job = () =>
        new Promise<void>((resolve, reject) => {
          later(function wait() {
            frames -= 1;
            if (frames > 0) return later(wait);
            if (!isHeard) return reject(new Error("Offline"));
            said += text;
            resolve();
          });
        });
      if (text && !draft.isSending) draft.send(job).catch(() => {});
    }
    for (let step = 0; step < 500; step++) {
      const isTyping = step < 400;
      if (isTyping && roll() < 0.3) type();
      if (isTyping && roll() < 0.03) later(send);
      await frame();
    }
    expect((said + draft.text).replaceAll("\n", "")).toBe(phone.typed);
    expect(phone.text).toBe(draft.text);
  },
);
