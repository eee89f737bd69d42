/** The server as its users see it; apart from its code, so that the app's tests can know it too. */
export interface LocalServer {
  fetch(request: Request): Promise<Response>;
  /** Takes a WebSocket; gives what hears the caller's frames. */
  connect(address: URL, line: Line): (frame: string) => void;
  /** Takes a line to the live video server. */
  joinLive(address: URL, line: Line): LiveCaller;
  controls: Controls;
}

/** The server's end of a WebSocket. */
export interface Line {
  send(frame: string | Uint8Array): void;
  close(code: number, reason: string): void;
}

/** The other end of a line to the live video server. */
export interface LiveCaller {
  hear(frame: Uint8Array): void;
  hangUp(): void;
}

/** What a test or the preview can do to the server behind the app's back. */
export interface Controls {
  now(): number;
  setTime(time: number): void;
  advanceTime(ms: number): void;
  /** Until it is let go, only `setTime` and `advanceTime` move the server's clock. */
  holdTime(isHeld: boolean): void;
  answerNext(answer: PlannedAnswer): void;
  requests(): LoggedRequest[];
  /** The mails that the assistant has sent, the latest first. None of them arrives anywhere. */
  outbox(): SentMail[];
  /** A device key of its own for the account, without the way through the login screen. */
  signIn(email: string): string;
  /** Opens what is for the staff alone. */
  staffKey(): string;
  setCredits(email: string, credits: number): void;
  /** Books a fight for the account and gives its id. */
  arrangeBattle(email: string, fight: ArrangedBattle): string;
  changeAppConfig(changes: Partial<AppConfigData>): void;
  /** Gives the server the manners of others, until told otherwise. What is left out is as usual. */
  behave(manners: Partial<Manners>): void;
  /** Holds for the spoken interviews that begin from now on. */
  changeInterviews(changes: Partial<InterviewManners>): void;
  /**
   * Lets somebody into a live room without a battle or a zone behind it; asked again, it gives or takes
   * the right to be seen and heard there. `asked` is any address of the server.
   */
  openLiveRoom(asked: string, room: string, person: LivePerson): LiveToken;
  /** Mutes somebody in a live room, as its server can do by itself. They may speak again. */
  muteInLiveRoom(room: string, identity: string): void;
  /** Takes the live video server out of everybody's reach, or brings it back. */
  setLiveVideoAway(isAway: boolean): void;
  reset(): void;
}

export interface LivePerson {
  /** As the room's records of people name them too. */
  identity: string;
  canPublish: boolean;
}

/** What a `token/` call of a live room answers. */
export interface LiveToken {
  token: string;
  url: string;
  identity: string;
  can_publish: boolean;
}

/** Times are in seconds. What is left out is as in most fights. */
export interface ArrangedBattle {
  /** 20 seconds, unless said. */
  startsIn?: number;
  /** Two minutes, unless said. */
  lasts?: number;
  fightType?: string;
  /** The id of the other fighter: somebody who acts by themselves, unless said. */
  against?: string;
  side?: "challenger" | "opponent";
}

/** What the next calls of a path get in place of the real answer. */
export interface PlannedAnswer {
  /** The path alone, or with its query when only that very call is meant. */
  path: string;
  method?: string;
  /** Without a status, a body and a text the real answer is given, after the delay. */
  status?: number;
  body?: unknown;
  /** Sent as it is, for answers that are no JSON. */
  text?: string;
  /** Real milliseconds, whatever the server's pace. */
  delayMs?: number;
  never?: boolean;
  /** The server does what it is asked to first: only its answer is lost. */
  acts?: boolean;
  /** How many calls get it: one, unless said. */
  times?: number;
}

/** What other servers do too, and keep their word. Times go by the server's clock. */
export interface Manners {
  /** Reads tell what was so long ago: what was just made isn't there yet. Writes act on the newest. */
  lagMs: number;
  /** For how long reads refuse a new device key. */
  keyLagMs: number;
  /** For how long every device key is refused, from now on. */
  keysAwayMs: number;
  /** Answers come without the members that they needn't have. */
  leavesOut: boolean;
  /** Calls that are refused each time: reads, unless said. A "*" in a path stands for anything. */
  refuses: { path: string; status: number; method?: string }[];
}

export interface LoggedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  /** 0 while the answer is still to come. */
  status: number;
}

export interface SentMail {
  from: string;
  to: string;
  subject: string;
  text: string;
  sent_at: string;
}

export interface AppConfigData {
  sections: string[];
  feature_flags: Record<string, boolean>;
  maintenance: { enabled: boolean; message: string };
  min_app_version: string;
  recommended_app_version: string;
}

export interface InterviewManners {
  trouble:
    | ""
    | "refuses tokens"
    | "never answers"
    | "reports an error"
    | "hangs up"
    | "hangs up later";
  /** As the real service may write its frames, besides texts with camelCase names. */
  snakeCase: boolean;
  binaryFrames: boolean;
}
