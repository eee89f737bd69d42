/** Where people get in the app: from each screen of the lab, or from the app itself, by pressing what has these names. */
const WAYS_FROM: Record<string, string[]> = {
  app: [
    "",
    "Open profile",
    "Hampi, long weekend, 1 new > Room details",
    "Start a quick game",
    "Friends, 2 requests",
    "Friends, 2 requests > Friends",
    "Friends, 2 requests > Search",
    "Notifications, 7 new",
    "Assistant > New task > People",
    "Assistant > Recent",
    "Assistant > Your avatar",
    "Assistant > Set budget",
    "Vazuva Vive",
    "Vazuva Vive > Fighters",
    "Vazuva Vive > Fighters > Open Amara Eze's profile, Midwife",
    "Vazuva Vive > Profile",
    "Vazuva Vive > Profile > Open community",
    "Vazuva Vive > Profile > Practice zone",
    "Try Squats > Continue",
    "Try Blink Me > Continue",
    "Arjun Rao vs Priya Nair, Squats > Continue",
    "Curatorix > Amma's sixtieth, 3 saves",
    "Curatorix > Products, 3 saves",
    "Curatorix > Collections. Shelves of what you kept",
    "Curatorix > Collections. Shelves of what you kept > Search and find",
    "Curatorix > View. Open shelf Places from Kabir Sethi",
    "Curatorix > Open analysis Crossing the river in a basket",
    "Rooms > List layout",
    "Rooms > Show Recently shared",
    "Rooms > Search rooms, topics, or paste invite",
    "Rooms > Create a room > View all",
    "Rooms > Rematch?, Quiz night, 0 inside > I'm back",
    "Rooms > Who blinks first, Quiz night, 3 inside > Enter",
    "Content writer, Write > Rephrase",
    "Suggest, Reply > View all people",
  ],
  login: ["", "Continue with email"],
  setup: ["", "Type answers instead"],
  find: [
    "",
    "Move",
    "Move > Clone to another collection",
    "Publish to a room",
    "Share with a friend",
    "Archive or discard find",
  ],
  room: ["", "Room details", "Show Recently shared", "Reply", "Create a private zone"],
  contact: ["", "How they feel", "Open Meera personality"],
  messages: ["", "View all people", "Open Suggest", "How writing works. Full screen"],
  profile: [
    "",
    "Edit tone matrix",
    "Edit username and profile",
    "Wallet. Volt 20, pulse 50, credit 186.5",
    "Talk again",
  ],
  settings: ["", "Keyboard, feel and look", "Delete account", "Log out. Sign out of this account"],
  store: ["", "Get Plus"],
  reel: ["", "Recent analyses", "Open analysis Choir in a stairwell"],
  ...Object.fromEntries(
    `voice wizard grammar rewrite translate detect humanize search saved rooms live notices assistant share persona
     dashboard tutorial intro`
      .split(/\s+/)
      .map((screen) => [screen, [""]]),
  ),
};

/**
 * Flattens the table into one list for each way: the screen first, then the names to press in
 * order. "Assistant > New task > People" under `app` becomes ["app", "Assistant", "New task",
 * "People"]. An empty way stands for the screen as it opens: splitting "" still gives one empty
 * string, which the filter drops, so that ["app"] is left and nothing is pressed. Names are cut
 * only at " > " with its spaces, so commas and full stops may stand in a name. The order is that
 * of the table, with the screens that have no further ways at the end.
 */
export const WAYS = Object.entries(WAYS_FROM).flatMap(([screen, ways]) =>
  ways.map((way) => [screen, ...way.split(" > ").filter(Boolean)]),
);

/** Narrow and wide, with larger letters, and from right to left. */
export const PHONES = [
  { width: 360, letters: 1 },
  { width: 320, letters: 1.3 },
  { width: 412, isRtl: true },
  { width: 360, letters: 1.3 },
];

/** Unfolded and turned: less high than what fills a narrow screen, and with the phone's own bar at the side. */
export const UNFOLDED = { width: 841, height: 673, side: 48 };
