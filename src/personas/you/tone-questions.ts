import type { PersonaQuestion } from "../../services/persona/persona-client";

/** What the tone page asks when the server doesn't say, or asks less. */
export const TONE_QUESTIONS: PersonaQuestion[] = [
  {
    id: "name",
    kind: "text",
    required: true,
    prompt: "What should we call you?",
    hint: "Suggest will treat this as your name.",
    placeholder: "Priya",
  },
  {
    id: "gender",
    kind: "mcq",
    required: true,
    prompt: "What's your gender?",
    hint: "Suggest uses this so suggestions refer to you correctly — raha or rahi, he or she. It is not written into the message.",
    options: [
      {
        id: "woman",
        label: "Woman",
        lede: "Feminine forms. she/her when English needs a pronoun.",
      },
      { id: "man", label: "Man", lede: "Masculine forms. he/him when English needs a pronoun." },
      { id: "nonbinary", label: "Non-binary", lede: "Don't assume woman or man." },
    ],
  },
  {
    id: "language",
    kind: "mcq",
    required: true,
    prompt: "How do you usually text?",
    hint: "Suggestions should sound like this, not like an assistant.",
    options: [
      { id: "english", label: "Plain English", lede: "Full words, little slang." },
      { id: "hinglish", label: "Hinglish", lede: "Haan, ok, mix of Hindi and English." },
      { id: "hindi", label: "Hindi-first", lede: "Roman Hindi or Devanagari, short." },
    ],
  },
  {
    id: "length",
    kind: "mcq",
    required: true,
    prompt: "How long are your messages?",
    options: [
      { id: "one_liners", label: "One-liners", lede: "Haan, ok, can do 7." },
      { id: "short", label: "A sentence or two", lede: "Enough to answer, then stop." },
      { id: "longer", label: "Longer", lede: "Full thoughts when it matters." },
    ],
  },
  {
    id: "warmth",
    kind: "mcq",
    required: true,
    prompt: "How warm do you sound?",
    options: [
      { id: "dry", label: "Dry", lede: "Flat, few extra words." },
      { id: "casual", label: "Casual", lede: "Easy, not stiff." },
      { id: "warm", label: "Warm", lede: "Friendly without gushing." },
      { id: "very_warm", label: "Very warm", lede: "Affectionate when it fits." },
    ],
  },
  {
    id: "slang",
    kind: "mcq",
    required: true,
    prompt: "Slang and emoji?",
    options: [
      { id: "none", label: "None", lede: "No slang, no emoji." },
      { id: "some", label: "A little", lede: "Occasional lol or emoji." },
      { id: "lots", label: "A lot", lede: "Slang and emoji are normal." },
    ],
  },
  {
    id: "goal",
    kind: "mcq",
    required: true,
    prompt: "What should suggestions try to do by default?",
    options: [
      { id: "moving", label: "Keep it moving", lede: "Answer and leave a next beat." },
      { id: "plans", label: "Make plans", lede: "Lock a time or place when it fits." },
      { id: "brief", label: "Stay brief", lede: "Shortest honest reply." },
      { id: "helpful", label: "Be helpful", lede: "Solve what they asked." },
      { id: "professional", label: "Stay professional", lede: "Work-safe, no banter." },
    ],
  },
  {
    id: "register",
    kind: "mcq",
    required: true,
    prompt: "Do you text the same with everyone?",
    options: [
      { id: "same", label: "Same voice", lede: "Friends and work sound alike." },
      {
        id: "softer_close",
        label: "Softer with close people",
        lede: "Warmer with partner or family.",
      },
      {
        id: "professional",
        label: "Professional by default",
        lede: "Casual only when they are.",
      },
    ],
  },
  {
    id: "additional",
    kind: "textarea",
    required: false,
    prompt: "Anything else Suggest should know?",
    hint: "Facts, constraints, people. Optional.",
    placeholder: "Don't offer Meera a call before ten.",
  },
];
