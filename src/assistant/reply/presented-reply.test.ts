/*
 * Runs whole replies through presentReply and checks which kind of face comes out and how the
 * words are shared among its parts. Several cases sit right at a count where the kind changes.
 */
import { presentReply } from "./presented-reply";

const W = "https://a.example/x";
const cardsBlock = (...cards: object[]) => `[[cards]]${JSON.stringify(cards)}[[/cards]]`;

describe("text", () => {
  test.each([
    [undefined, ""],
    [" \n ", ""],
    [`**Hello** [there](${W}) and [source] and [Menu]`, `Hello ${W} and and Menu`],
    ["One thing:\n- Drink water", "One thing:\n- Drink water"],
    ["One\r\n\r\n\r\n\r\n  two", "One\n\ntwo"],
    ["__See__ **https://a.example/v__1**", "See https://a.example/v__1"],
  ])("%j reads %j", (reply, body) => {
    expect(presentReply(reply)).toEqual({ kind: "text", body });
  });

  // Once the opening cards mark is there and no other face can be made, the reply keeps its
  // markdown, so the stars survive.
  test.each([
    cardsBlock({ title: "**One**" }),
    "[[cards]]{**[[/cards]]",
    "**Cut** off [[cards]][{",
  ])("%j shows as it came", (reply) => {
    expect(presentReply(reply)).toEqual({ kind: "text", body: reply });
  });
});

describe("bullets", () => {
  // "Walk 5 km" is the only line with a fact, and a single entity is too few for pills or rows.
  test("remarks stay lines, with what little they hold", () => {
    const reply = "Try these:\n- Drink water\n• Sleep early\n- Walk 5 km\nGood night.";
    expect(presentReply(reply)).toEqual({
      kind: "bullets",
      intro: "Try these:\nGood night.",
      lines: ["Drink water", "Sleep early", "Walk 5 km"],
    });
  });

  test("the only link of a list stays within reach", () => {
    expect(presentReply(`- Book here: ${W}\n- Bring your card`)).toMatchObject({
      lines: [`Book here: ${W}`, "Bring your card"],
    });
  });

  test("a bullet without words leaves no mark", () => {
    expect(presentReply("- Call ahead\n- [source]\n- ** **\n- Bring cash")).toMatchObject({
      lines: ["Call ahead", "Bring cash"],
    });
    expect(presentReply("- Tea: ₹20\n- Cake: ₹90\n- [link]\n- Call ahead")).toMatchObject({
      notes: ["Call ahead"],
    });
  });

  // The intro is made from the whole reply here, and the label rule takes one pair of brackets off
  // each mark.
  test("bullets win over cards that cannot be read", () => {
    expect(presentReply("[[cards]]oops[[/cards]]\n- Drink water\n- Sleep early")).toMatchObject({
      kind: "bullets",
      intro: "[cards]oops[/cards]",
    });
  });
});

describe("stats", () => {
  test("readings become pills, and bullets beside the cards go", () => {
    const cards = cardsBlock(
      { title: "28°C", detail: "Now" },
      { title: "Humidity", detail: "64%" },
      { title: "Wind", detail: "12 km/h NE" },
    );
    expect(presentReply(`Weather now:\n${cards}\n- Humid\nStay cool.`)).toEqual({
      kind: "stats",
      intro: "Weather now:\n\nStay cool.",
      stats: [
        { value: "28°C", label: "Now" },
        { value: "64%", label: "Humidity" },
        { value: "12 km/h", label: "Wind · NE" },
      ],
      rows: [],
      notes: [],
    });
  });

  // Two pills among three entities are enough, as 2 * 2 >= 3, so the dated rent goes to the rows
  // beside them.
  test("a card with a date stays a row", () => {
    const reply = "- Water: ₹300\n- Power: ₹900\n- Rent: ₹25,000 due on 5 March\n- Pay soon";
    expect(presentReply(reply)).toMatchObject({
      kind: "stats",
      stats: [{ label: "Water" }, { label: "Power" }],
      rows: [{ title: "Rent", detail: "₹25,000 due", when: "5 March" }],
      notes: ["Pay soon"],
    });
  });
});

test("pictures make a rail, with the remarks below it", () => {
  const reply = cardsBlock(
    { title: "Ramen", image: "find:12" },
    { title: "Pasta", image: "find:13" },
    { title: "Soup", url: W },
    { title: "Note", detail: "Call ahead" },
  );
  // Two pictures among three entities make a rail, and Soup joins it without one. toEqual ignores
  // keys that are undefined, so absent links and images needn't be listed.
  expect(presentReply(reply)).toEqual({
    kind: "rail",
    intro: "",
    cards: [
      { title: "Ramen", detail: "", image: "find:12" },
      { title: "Pasta", detail: "", image: "find:13" },
      { title: "Soup", detail: "", url: W },
    ],
    notes: ["Note — Call ahead"],
  });
});

// All three prices fit a pill. Three links turn them into rows, while a single one, with 1 * 2 <
// 3, leaves the pills.
test.each([
  ["rows", [W, W, W]],
  ["stats", ["", "", W]],
])("prices make %s when their links are %j", (kind, [first, second, third]) => {
  const reply = [
    `- Cafe Blue — ₹400 for two ${first}`,
    `- Green Bowl — ₹350 for two ${second}`,
    `- Corner Deli — ₹300 for two ${third}`,
  ].join("\n");
  expect(presentReply(reply).kind).toBe(kind);
});

// One link among two entities already reaches half and rules out pills, and one portrait is short
// of the two that a rail needs.
test("one link and one portrait make rows", () => {
  const reply =
    "- Tomorrow: Dentist from 4 pm src=kiru://person/77\n- Friday: Team lunch, 1 pm img=portrait:9";
  expect(presentReply(reply)).toMatchObject({
    kind: "rows",
    cards: [
      { title: "Dentist", detail: "Tomorrow, 4 pm", url: "kiru://person/77" },
      { title: "Team lunch", detail: "Friday, 1 pm", image: "portrait:9" },
    ],
  });
});
