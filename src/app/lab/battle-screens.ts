/** The screens of Vazuva Vive, each with its label, as the lab hangs them on two walls. */

const FIGHTERS_AND_PROFILE = {
  "bz-roster": "Fighters",
  "bz-profile": "Profile",
  "bz-practice": "Practice zone",
  "bz-practice-live": "Practice, live",
  "bz-public": "Fighter profile",
  "bz-follow": "Follow profile",
  "bz-mine": "Your page",
  "bz-community": "Community",
  "bz-ask": "Ask",
  "bz-inbox": "Challenges",
  "bz-challenge": "Challenge",
  "bz-counter": "Counter",
};

const LIVE_FIGHTS = {
  "bz-fights": "Live fights",
  "bz-fights-empty": "No fights",
  "bz-watch": "Fighter, before",
  "bz-check": "Fighter, check",
  "bz-clock": "Fighter, started",
  "bz-result": "Fighter, result",
  "bz-watch-view": "Viewer, before",
  "bz-clock-view": "Viewer, started",
  "bz-result-view": "Viewer, result",
  "bz-over": "Fight ended",
};

const ROOM = {
  "bz-lobby": "Private lobby",
  "bz-enter": "Enter zone",
  "bz-empty": "Empty zone",
  "bz-ended": "Ended zone",
};

const FIGHT = {
  "bz-live": "Live zone, host",
  "bz-live-view": "Live zone, viewer",
  "bz-ready": "Ready, fighter",
  "bz-fight": "Fight started, fighter",
  "bz-fight-view": "Fight started, viewer",
};

const SCREENS = {
  ...FIGHTERS_AND_PROFILE,
  ...LIVE_FIGHTS,
  ...ROOM,
  ...FIGHT,
};

export type BattleLabScreen = keyof typeof SCREENS;

export const BATTLE_LAB_SCREENS: Record<string, string> = SCREENS;

export const BATTLE_LAB_IDS = Object.keys(BATTLE_LAB_SCREENS);

export const isBattleLabScreen = (id: string) => BATTLE_LAB_IDS.includes(id);

export const PUBLIC_ZONE_WALL = [
  { title: "Fighters and profile", ids: Object.keys(FIGHTERS_AND_PROFILE) },
  { title: "Live fights", ids: Object.keys(LIVE_FIGHTS) },
];

export const PRIVATE_ZONE_WALL = [
  { title: "Room", ids: Object.keys(ROOM) },
  { title: "Fight", ids: Object.keys(FIGHT) },
];
