/** A chat line of a recording. Every time in a recording is in seconds from its start. */
export interface ReplayCue {
  at: number;
  name: string;
  text: string;
}

/** Somebody came, went, or became host or speaker. */
export interface ReplayPresence {
  at: number;
  kind: "join" | "leave" | "role";
  userId: string;
  name: string;
  isHost: boolean;
  isSpeaker: boolean;
}

export interface ReplayFight {
  senderName: string;
  recipientName: string;
  stake: number;
  acceptedAt: number;
  countdownEndsAt: number | null;
  liveAt: number | null;
  endedAt: number | null;
  winnerName: string;
  outcome: string;
}

/** The recording of a private zone; its lists are in the order of time. */
export interface ZoneReplay {
  zoneId: string;
  zoneName: string;
  url: string;
  messages: ReplayCue[];
  people: ReplayPresence[];
  fights: ReplayFight[];
}
