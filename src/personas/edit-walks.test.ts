/*
 * Takes random walks through three editing hooks while a second session changes the same data over
 * a slow network. Each entry of WALKED adapts one hook to the same few actions, and reads and
 * changes the server's side directly. A walk types, saves, reloads, leaves and comes back for 40
 * steps, and keeps its own account of what should survive. At the end the server and the screen
 * must both agree with that account.
 */
import { act, renderHook } from "@testing-library/react-native";
import { fetchMe, patchMe } from "../services/account/account-client";
import { forgetDrafts } from "../services/drafts";
import type { Session } from "../services/http/session";
import {
  fetchContactPersona,
  fetchSelfPersona,
  onboardSelfPersona,
  patchContactPersona,
} from "../services/persona/persona-client";
import { forgetAnswers } from "../services/server-data/changes";
import { dice, slowNetwork, startServer, walkSeeds } from "../services/testing";
import type { ContactThread } from "../services/writing/threads-client";
import { pass } from "../ui/testing";
import { useAccountForm } from "./account/use-account-form";
import { useContact } from "./contact/use-contact";
import { useOwnPersona } from "./you/own-persona";
import { toneQuestions } from "./you/tone-answers";
import { useTone } from "./you/use-tone";

/** What the walks look at: a text that two people write, and what only one of them changes. */
interface Held {
  /** An account has none: its bio is a value, like a name. */
  text?: string;
  /** Changed in the app; a person has none. */
  ours?: string;
  /** Changed on another phone. */
  theirs: string;
}

/**
 * The outer call of open prepares what must stay the same over renders; the function it returns is
 * the hook's body for renderHook.
 */
interface Walked {
  /** What a screen draws from. There is nothing to type in until the texts are known. */
  open: (session: Session) => () => {
    texts?: Pick<Held, "text" | "ours">;
    type: (field: "text" | "ours", typed: string) => void;
    /** Missing while the button rests. */
    save?: () => unknown;
    /** For the page's own Back. */
    leave: () => void;
    reload: () => unknown;
  };
  held: (session: Session) => Promise<Held>;
  change: (session: Session, held: Held) => Promise<unknown>;
}

/**
 * Made once, so every render hands the hook the same list.
 */
const questions = toneQuestions();

/** Two values that are changed together. */
const oneOf = (one = "", other = "") => (one === other ? one : `${one} and ${other}`);

const WALKED: Record<string, Walked> = {
  "the notes about a person": {
    open: (session) => {
      const thread = { id: "diya", title: "Diya" } as ContactThread;
      // Created outside the rendered function, so the callbacks keep their identity from render to
      // render.
      const options = { onThreadUpdated: () => {}, onDeleted: () => {} };
      return () => {
        const { notes, pull } = useContact({ ...session, thread, ...options });
        return {
          texts: notes.isKnown ? { text: notes.draft } : undefined,
          type: (_field, typed) => notes.type(typed),
          save: notes.isDirty && !notes.isSaving ? notes.save : undefined,
          leave: notes.leave,
          reload: pull,
        };
      };
    },
    async held(session) {
      // The goal stands for the other phone's value, as the contact page has no way to change it.
      const { instructions = "", goal = "" } = await fetchContactPersona(session, "diya");
      return { text: instructions, theirs: goal };
    },
    change: (session, { text, theirs }) =>
      patchContactPersona(session, "diya", { instructions: text, goal: theirs }),
  },

  "how the user sounds": {
    open: (session) => () => {
      const { answer: persona, ...load } = useOwnPersona(session);
      // Runs the request as it is, with nothing around it.
      const follow = <Told>(ask: () => Promise<Told>) => ask();
      const tone = useTone(session, {
        ...load,
        questions,
        persona,
        isLoading: load.isFirstLoad,
        loadError: load.error,
        follow,
      });
      const { additional: text = "", name: ours = "" } = tone.answers;
      return {
        texts: tone.isKnown ? { text, ours } : undefined,
        type: (field, typed) => tone.answer(field === "text" ? "additional" : "name", typed),
        save: tone.isSaving ? undefined : tone.save,
        leave: tone.leave,
        reload: tone.reload,
      };
    },
    async held(session) {
      const {
        additional = "",
        name = "",
        warmth = "",
      } = (await fetchSelfPersona(session)).wizard_answers ?? {};
      return { text: additional, ours: name, theirs: warmth };
    },
    async change(session, { text, ours = "", theirs }) {
      // The answers are read first and spread, so that those the walk doesn't look at are sent
      // back unchanged.
      const { wizard_answers } = await fetchSelfPersona(session);
      const answers = { ...wizard_answers, additional: text ?? "", name: ours, warmth: theirs };
      return onboardSelfPersona(session, answers);
    },
  },

  "the account": {
    open: (session) => () => {
      const form = useAccountForm({ ...session, initial: null, onSaved: () => {} });
      return {
        texts: form.fields && { ours: oneOf(form.fields.handle, form.fields.bio) },
        // Both fields get the same text. If only one of them were saved, oneOf would give "a and
        // b" and the comparison would fail.
        type(_field, typed) {
          form.type("handle", typed);
          form.type("bio", typed);
        },
        save: form.isSaving ? undefined : form.save,
        leave: form.leave,
        reload: form.reload,
      };
    },
    async held(session) {
      const { user } = await fetchMe(session);
      return { ours: oneOf(user?.username, user?.bio), theirs: user?.display_name ?? "" };
    },
    // Sends the display name alone, so the handle and the bio stay as the app left them.
    change: (session, { theirs }) => patchMe(session, { display_name: theirs }),
  },
};

// Answers and drafts outlive a screen, so without this a walk would begin with the leftovers of
// the one before.
afterEach(() => {
  forgetAnswers();
  forgetDrafts();
});

/**
 * Sorting leaves the order of the words out of the comparison but keeps repeats: "hi #3 #1" gives
 * "#1", "#3", "hi", and a mark that was merged in twice would show.
 */
const wordsOf = (text = "") => text.split(/\s+/).filter(Boolean).sort();

describe.each(Object.entries(WALKED))("%s", (_, { open, held, change }) => {
  test.each(walkSeeds())("walk %i: what two have written is there, once", async (seed) => {
    // Every choice and wait below draws from this roll.
    const roll = dice(seed);
    const { session } = startServer();
    const network = slowNetwork(roll);
    /** What happens on another phone, in no time. */
    const elsewhere = async <Answer>(act: () => Promise<Answer>): Promise<Answer> => {
      network.isCalm = true;
      const acting = act();
      await pass(20);
      network.isCalm = false;
      return acting;
    };
    const begun = await elsewhere(() => held(session));
    // Words that were there at the start count as the other side's, since they must survive too.
    const others = wordsOf(begun.text);
    let { theirs } = begun;
    // What the user has typed, and how much of it was given to Save.
    let typed = { words: [] as string[], ours: begun.ours };
    // The state as of the last Save; leaving by Back returns the expectation to it.
    let given = typed;
    /** What stands in the field, until it is given to Save or left: nothing else changes it. */
    let standing: string | undefined;
    const show = () => renderHook(open(session));

    let screen = show();
    for (let step = 0; step < 40; step += 1) {
      const what = roll();
      const { texts, type, save, leave, reload } = screen.result.current;
      // Neither a reload nor the end of a save may change a text that the user is still writing.
      if (texts && standing !== undefined) expect(texts.text).toBe(standing);
      // The step number makes each addition unique. It goes to the end in six of ten cases and to
      // the start otherwise, so texts grow on both sides.
      const add = (text: string) => (roll() < 0.6 ? `${text} #${step}` : `#${step} ${text}`);
      // A roll that finds no field falls through to the next branch that fits. With the account,
      // which has no text, a roll of 0.2 changes ours; with a person, who has no ours, 0.35 goes
      // to Save.
      if (what < 0.3 && texts?.text !== undefined) {
        const text = add(texts.text);
        act(() => type("text", text));
        standing = text;
        typed = { ...typed, words: [...typed.words, `#${step}`] };
      } else if (what < 0.4 && texts?.ours !== undefined) {
        typed = { ...typed, ours: `walker_${step}` };
        act(() => type("ours", `walker_${step}`));
      } else if (what < 0.65) {
        // A resting button gives nothing to Save, so the expectations move only when there is one.
        if (save) {
          given = typed;
          standing = undefined;
        }
        act(() => void save?.());
      } else if (what < 0.75) act(() => void reload());
      else if (what < 0.85) {
        // By the page's own Back, or because something else takes its place.
        if (what < 0.8) {
          // From 0.75 to 0.8 the page is left by Back and unsaved typing is given up. From 0.8 to
          // 0.85 it is only unmounted, and the typing must be there again on the new screen.
          act(leave);
          typed = given;
          standing = undefined;
        }
        screen.unmount();
        screen = show();
      } else if (network.onWay === 0) {
        // The server has no versions: who writes between a save's look and its writing is lost.
        theirs = ["dry", "casual", "warm", "very_warm"][step % 4];
        await elsewhere(async () => {
          // Read afresh, so the other phone adds to the newest text instead of writing over it.
          const now = await held(session);
          const text = now.text === undefined ? undefined : add(now.text);
          await change(session, { ...now, text, theirs });
        });
        if (begun.text !== undefined) others.push(`#${step}`);
      }
      // About a third of the steps follow at once, so that actions also meet requests still on
      // their way.
      await pass(roll() < 0.35 ? 0 : roll() * 2500);
    }

    // Lets running work end on a calm network, then fetches the other side's last change and saves
    // what is still unsaved, before anything is compared.
    network.isCalm = true;
    await pass(30_000);
    act(() => void screen.result.current.reload());
    await pass(600);
    act(() => void screen.result.current.save?.());
    await pass(600);
    const { text, ...values } = await elsewhere(() => held(session));
    expect(wordsOf(text)).toEqual([...others, ...typed.words].sort());
    // toEqual passes over undefined keys, so a person without ours and an account without text fit
    // the same checks.
    expect(values).toEqual({ ours: typed.ours, theirs });
    expect(screen.result.current.texts).toEqual({ text, ours: typed.ours });
  });
});
