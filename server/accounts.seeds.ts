import { CROWD } from "./battlezone/crowd.seeds";

/** Who can sign in with an e-mail and a password, for the preview to offer. */
export const DEMO_ACCOUNTS = [
  {
    email: "asha@kiru.example",
    password: "monsoon",
    about: "Asha has used the app for months: chats, finds, rooms, friends and fights.",
  },
  {
    email: "leo@kiru.example",
    password: "firstday",
    about: "Leo has just signed up. Nothing is set up and nothing is saved.",
  },
  {
    email: "zoya@kiru.example",
    password: "lastword",
    about: "Zoya has spent all her credits. Writing leads to the store.",
  },
] as const;

/** Who can sign in with Google. Asha's address leads to the same account as her password. */
export const GOOGLE_ACCOUNTS = [
  { email: "asha@kiru.example", name: "Asha Menon" },
  { email: "mina@kiru.example", name: "Mina Okafor" },
] as const;

/** Ids of the seeded accounts that have a past. Everyone else starts with nothing. */
export const ASHA = "asha";
export const ZOYA = "zoya";

const ACCOUNTS = [
  {
    id: ASHA,
    email: "asha@kiru.example",
    phone: "+91 98450 11234",
    username: "asha_draws",
    display_name: "Asha Menon",
    bio: "Illustrator in Bengaluru. Picture books, filter coffee, one stubborn fern.",
    credits: 186.5,
  },
  {
    id: ZOYA,
    email: "zoya@kiru.example",
    phone: "",
    username: "zoya_in_transit",
    display_name: "Zoya Khan",
    bio: "Interpreter. Four languages, none before breakfast.",
    credits: 0,
  },
];

/** People whom the accounts above know or can find. Nobody signs in as them. */
const PEOPLE: [id: string, name: string, username: string, bio: string][] = [
  ["kabir", "Kabir Sethi", "kabir_outdoors", "Always has a tent in the car. Ask me about Hampi."],
  ["diya", "Diya Menon", "diya_menon", "Asha's little sister, and the funnier one."],
  ["leena", "Leena Thomas", "leena_edits", "Editor of picture books. Red pen, soft heart."],
  ["farhan", "Farhan Ali", "farhan_fries", "I cook on Sundays and talk about it all week."],
  ["noor", "Noor Haddad", "noor_reads", "Two libraries, one bicycle."],
  ["tomas", "Tomás Rivera", "tomas_rv", "Type designer in Lisbon. Kerning keeps me up."],
  ["priya", "Priya Nair", "priya_runs", "Half marathons, whole mangoes."],
  ["jonas", "Jonas Weber", "jonas_w", "Builds synths out of broken radios."],
  ["meher", "Meher Irani", "meher_makes", "Ceramics, mostly bowls, mostly round."],
  ["arjun", "Arjun Rao", "arjun_squats", "Physio by day, squats by night."],
  ["sofia", "Sofia Lindqvist", "sofia_lq", "Moved for a year. That was four years ago."],
  ["dev", "Dev Kapoor", "devkapoor", "Film photographer. Yes, it takes a week."],
  ["hana", "Hana Sato", "hana_plants", "Keeper of ninety-one houseplants."],
  ["ravi", "Ravi Kulkarni", "ravi_k", "Quizzes, cricket scores, bad puns."],
  ["imran", "Imran Siddiqui", "imran_cycles", "Mends old bicycles and rides them slowly."],
  ["lucia", "Lucia Ferrari", "lucia_bakes", "Sourdough, mostly. Sometimes bread."],
  ["yuki", "Yuki Tanaka", "yuki_maps", "Draws maps of places that have closed."],
  ["anita", "Anita D'Souza", "anita_sings", "Choir on Tuesdays, karaoke by accident."],
  ["omar", "Omar Aziz", "omar_codes", "Teaches ten-year-olds to build games."],
  ["greta", "Greta Holm", "greta_knits", "One sock is finished. The other is a plan."],
  ["samuel", "Samuel Osei", "sam_osei", "Street food map of Accra, version 31."],
  ["ishita", "Ishita Bose", "ishita_sky", "Owns one good telescope and three bad ones."],
  // Goes by her username.
  ["nila", "", "nila_by_the_lake", ""],
];

export function seedAccounts() {
  const fighters = CROWD.map(([id, name]) => [id, name, `${id}_fights`, ""] as const);
  const people = [...PEOPLE, ...fighters].map(([id, display_name, username, bio]) => ({
    id,
    email: "",
    phone: "",
    username,
    display_name,
    bio,
    credits: 0,
  }));
  return [...structuredClone(ACCOUNTS), ...people].map((account) => [account.id, account] as const);
}
