/*
 * Pins down five ways to rewrite a draft by pairs of what goes in and what must come out. Many
 * pairs differ by a word or two and want opposite results, which marks where a rule has to stop.
 * Whoever widens a rule should add both a draft that it mends and one that it must leave alone.
 */
import { clean, core, lean, loose, plain } from "./polish";

// Neighbouring words decide much here: "ur" becomes "you're" before "welcome" but "your" before
// "turn", and "hey" gets its comma before "are you free" but not before a name.
test.each([
  ["hey wyd u free tonight", "Hey, what are you up to? Are you free tonight?"],
  ["hey are you free", "Hey, are you free?"],
  ["hey kabir can we meet", "Hey kabir can we meet?"],
  ["hi kabir, can we meet", "Hi kabir, can we meet?"],
  ["hello there", "Hello there."],
  ["wyd?? nothing here", "What are you up to? Nothing here."],
  ["i dont know, lets meet friday", "I don't know, let's meet Friday."],
  ["see my freind tomorow", "See my friend tomorrow."],
  ["what a day 🌺", "What a day 🌺"],
  ["have a nice trip", "Have a nice trip."],
  ["", ""],

  ["the bus dont came", "The bus didn't come."],
  ["the bus don't came", "The bus didn't come."],
  ["why did you went home", "Why did you go home?"],
  ["she dont like coffee", "She doesn't like coffee."],
  ["we was late", "We were late."],
  [
    "hey im runing late sorry wil be their in 10 min",
    "Hey, I'm running late, sorry. I will be there in 10 min.",
  ],
  ["im omw", "I'm on my way."],
  ["im good hbu", "I'm good, how about you?"],
  ["ur welcome, its ur turn", "You're welcome, it's your turn."],
  ["y r u late", "Why are you late?"],
  ["i have work, can we do friday", "I have work, can we do Friday?"],
  ["you coming", "You coming?"],
  ["no", "No."],
])("clean(%j) is %j", (draft, text) => {
  expect(clean(draft)).toBe(text);
});

/** Each has something that a rule with less care would take for a slip. */
const SOUND = `
She lets me drive her car.
My cuz lives in Goa, 500 bc is long ago.
Press u to undo, type r for red.
He is omw.
IM me the code.
Your so-called friend called.
If you like it don't wait.
The dog wagged its tail.
Your right hand is cold.
The meeting is at 10:30 a.m. tomorrow with dr. Rao.
The wifi password is Hunter22
Write to ravi.k@example.com
iPhone 15 is out.
STOP IT.
Wait... what?
Love it ❤️
When you come bring milk
Did ravi call
What you said hurt me
Turn right.
I said no.
Don't you dare.
Ich bin im Kino
आप कैसे हैं
जल्दी मिलते हैं
- milk and eggs`;

// The texts hold one sentence or fragment per line, so line breaks need a check of their own: each
// line gets its capital, but no stop is added.
test("what a rule can't be sure of stays as written", () => {
  const texts = SOUND.trim().split("\n");
  expect(texts.map(clean)).toEqual(texts);
  expect(clean("start without me\nsorry")).toBe("Start without me\nSorry");
});

test.each([
  ["Please do not hesitate to call.", "Feel free to call."],
  ["Moreover, I am late.", "Also, I'm late."],
  ["That is who I am.", "That is who I am."],
  ["He is not only smart but kind.", "He is not only smart but kind."],
  ["Keep the files in order to avoid confusion.", "Keep the files in order to avoid confusion."],
  ["Our leverage is high.", "Our leverage is high."],
])("plain(%j) is %j", (draft, text) => {
  expect(plain(draft)).toBe(text);
});

test.each([
  ["hey I think we should really go. are you in", "We should go. Are you in?"],
  ["are you coming or what", "Are you coming?"],
  ["I think he is home", "I think he is home."],
  ["He was so tired that he slept", "He was so tired that he slept."],
  ["Not really", "Not really."],
  ["Thank you very much", "Thank you very much."],
  ["What kind of music do you like?", "What kind of music do you like?"],
  ["It's very kind of you", "It's kind of you."],
])("lean(%j) is %j", (draft, text) => {
  expect(lean(draft)).toBe(text);
});

test("the shortest form keeps every point", () => {
  // Greeting and thanks go, while the news and the question both stay.
  expect(core("Hi Ravi. I will be late. Can you wait? Thanks in advance.")).toBe(
    "I'll be late. Can you wait?",
  );
  // A greeting that is all there is stays, as nothing would be left otherwise.
  expect(core("Hello!")).toBe("Hello!");
});

test("a thumb leaves out capitals and the last stop, but none of a name's", () => {
  // Only the stop at the very end goes; the one between the sentences stays, and so does a
  // question mark.
  expect(loose("Running late. I'm at HR with Ravi.")).toBe("running late. i'm at HR with Ravi");
  expect(loose("Are you up?")).toBe("are you up?");
});
