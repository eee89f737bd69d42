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
  text: string;
  /** Changed in the app; a person has none. */
  ours?: string;
  /** Changed on another phone. */
  theirs: string;
}

interface Walked {
  /** What a screen draws from. There is nothing to type in until the texts are known. */
  open: (session: Session) => () => {
    texts?: Pick<Held, "text" | "ours">;
    type: (field: "text" | "ours", typed: string) => void;
    save: () => unknown;
    reload: () => unknown;
  };
  held: (session: Session) => Promise<Held>;
  change: (session: Session, held: Held) => Promise<unknown>;
}

const questions = toneQuestions();

const WALKED: Record<string, Walked> = {
  "the notes about a person": {
    open: (session) => {
      const thread = { id: "diya", title: "Diya" } as ContactThread;
      const options = { onThreadUpdated: () => {}, onDeleted: () => {} };
      return () => {
        const { notes, pull } = useContact({ ...session, thread, ...options });
        return {
          texts: notes.isKnown ? { text: notes.draft } : undefined,
          type: (_field, typed) => notes.type(typed),
          // At rest the button says that there is nothing to save.
          save: () => notes.isDirty && notes.save(),
          reload: pull,
        };
      };
    },
    async held(session) {
      const { instructions = "", goal = "" } = await fetchContactPersona(session, "diya");
      return { text: instructions, theirs: goal };
    },
    change: (session, { text, theirs }) =>
      patchContactPersona(session, "diya", { instructions: text, goal: theirs }),
  },

  "how the user sounds": {
    open: (session) => () => {
      const { answer: persona, ...load } = useOwnPersona(session);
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
        save: tone.save,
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
      const { wizard_answers } = await fetchSelfPersona(session);
      const answers = { ...wizard_answers, additional: text, name: ours, warmth: theirs };
      return onboardSelfPersona(session, answers);
    },
  },

  "the account": {
    open: (session) => () => {
      const form = useAccountForm({ ...session, initial: null, onSaved: () => {} });
      return {
        texts: form.fields && { text: form.fields.bio, ours: form.fields.handle },
        type: (field, typed) => form.type(field === "text" ? "bio" : "handle", typed),
        save: form.save,
        reload: form.reload,
      };
    },
    async held(session) {
      const { user } = await fetchMe(session);
      return {
        text: user?.bio ?? "",
        ours: user?.username ?? "",
        theirs: user?.display_name ?? "",
      };
    },
    change: (session, { text, theirs }) => patchMe(session, { bio: text, display_name: theirs }),
  },
};

afterEach(() => {
  forgetAnswers();
  forgetDrafts();
});

const wordsOf = (text = "") => text.split(/\s+/).filter(Boolean).sort();

describe.each(Object.entries(WALKED))("%s", (_, { open, held, change }) => {
  test.each(walkSeeds())("walk %i: what two have written is there, once", async (seed) => {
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
    const expected = await elsewhere(() => held(session));
    const words = wordsOf(expected.text);
    const show = () => renderHook(open(session));

    let screen = show();
    for (let step = 0; step < 40; step += 1) {
      const what = roll();
      const { texts, type, save, reload } = screen.result.current;
      const add = (text: string) => (roll() < 0.6 ? `${text} #${step}` : `#${step} ${text}`);
      if (what < 0.3 && texts) {
        act(() => type("text", add(texts.text)));
        words.push(`#${step}`);
      } else if (what < 0.4 && texts?.ours !== undefined) {
        expected.ours = `walker_${step}`;
        act(() => type("ours", `walker_${step}`));
      } else if (what < 0.65) {
        act(() => void save());
      } else if (what < 0.75) act(() => void reload());
      else if (what < 0.85) {
        screen.unmount();
        screen = show();
      } else if (network.onWay === 0) {
        // The server has no versions: who writes between a save's look and its writing is lost.
        expected.theirs = ["dry", "casual", "warm", "very_warm"][step % 4];
        await elsewhere(async () => {
          const now = await held(session);
          await change(session, { ...now, text: add(now.text), theirs: expected.theirs });
        });
        words.push(`#${step}`);
      }
      await pass(roll() < 0.35 ? 0 : roll() * 2500);
    }

    network.isCalm = true;
    await pass(30_000);
    act(() => void screen.result.current.reload());
    await pass(600);
    act(() => void screen.result.current.save());
    await pass(600);
    const { text, ...others } = await elsewhere(() => held(session));
    expect(wordsOf(text)).toEqual(words.sort());
    expect(others).toEqual({ ours: expected.ours, theirs: expected.theirs });
    expect(screen.result.current.texts).toEqual({ text, ours: expected.ours });
  });
});
