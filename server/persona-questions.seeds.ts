/** The questions of the persona wizard, in the order in which they are asked. */
export const PERSONA_QUESTIONS = [
  {
    id: "name",
    kind: "text",
    required: true,
    prompt: "What should we call you?",
    hint: "Suggest will treat this as your name.",
    label: "Your name",
    placeholder: "Asha",
  },
  choice(
    "gender",
    "What's your gender?",
    [
      ["woman", "Woman", "Feminine forms. she/her when English needs a pronoun."],
      ["man", "Man", "Masculine forms. he/him when English needs a pronoun."],
      ["nonbinary", "Non-binary", "Don't assume woman or man."],
    ],
    "Suggest uses this so suggestions refer to you correctly — raha or rahi, he or she. It is not written into the message.",
  ),
  choice(
    "language",
    "How do you usually text?",
    [
      ["english", "Plain English", "Full words, little slang."],
      ["hinglish", "Hinglish", "Haan, ok, mix of Hindi and English."],
      ["hindi", "Hindi-first", "Roman Hindi or Devanagari, short."],
    ],
    "Suggestions should sound like this, not like an assistant.",
  ),
  choice("length", "How long are your messages?", [
    ["one_liners", "One-liners", "Haan, ok, can do 7."],
    ["short", "A sentence or two", "Enough to answer, then stop."],
    ["longer", "Longer", "Full thoughts when it matters."],
  ]),
  choice("warmth", "How warm do you sound?", [
    ["dry", "Dry", "Flat, few extra words."],
    ["casual", "Casual", "Easy, not stiff."],
    ["warm", "Warm", "Friendly without gushing."],
    ["very_warm", "Very warm", "Affectionate when it fits."],
  ]),
  choice("slang", "Slang and emoji?", [
    ["none", "None", "No slang, no emoji."],
    ["some", "A little", "Occasional lol or emoji."],
    ["lots", "A lot", "Slang and emoji are normal."],
  ]),
  choice("goal", "What should suggestions try to do by default?", [
    ["moving", "Keep it moving", "Answer and leave a next beat."],
    ["plans", "Make plans", "Lock a time or place when it fits."],
    ["brief", "Stay brief", "Shortest honest reply."],
    ["helpful", "Be helpful", "Solve what they asked."],
    ["professional", "Stay professional", "Work-safe, no banter."],
  ]),
  choice("register", "Do you text the same with everyone?", [
    ["same", "Same voice", "Friends and work sound alike."],
    ["softer_close", "Softer with close people", "Warmer with partner or family."],
    ["professional", "Professional by default", "Casual only when they are."],
  ]),
  {
    id: "additional",
    kind: "textarea",
    required: false,
    prompt: "Anything else Suggest should know?",
    hint: "Facts, constraints, people. Optional.",
    label: "Anything else",
    placeholder: "Don't offer Leena a call before ten.",
  },
];

/**
 * Turns the compact triples above into a multiple-choice question: ["dry", "Dry", "Flat, few extra
 * words."] becomes { id: "dry", label: "Dry", lede: "Flat, few extra words." }. Only the order
 * within a triple tells its parts apart, and string[][] does not check the length, so a missing
 * third part would leave lede undefined. It has to stay a function declaration: those are hoisted,
 * while an arrow function in a const down here would not be ready when the list above calls it on
 * loading.
 */
function choice(id: string, prompt: string, options: string[][], hint?: string) {
  // An option's id is what composeVoice looks up under the question's id, so an id renamed here
  // without its twin in TRAITS drops silently out of the voice line; gender and register have no
  // entry there and add no words. Where a call gives no hint, the key is undefined and JSON leaves
  // it out.
  return {
    id,
    kind: "mcq",
    required: true,
    prompt,
    hint,
    options: options.map(([option, label, lede]) => ({ id: option, label, lede })),
  };
}
