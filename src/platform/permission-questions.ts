import type { Permission, PermissionAnswer, Rationale, RequestAnswer } from "./permissions.types";
import { createQueue } from "./queue";
import { createStore } from "./store";

/**
 * Whether the phone's own question is before its user. The app is in the background then, as if the user had
 * gone; while a question still waits for its turn, nothing keeps them here.
 */
export const isPhoneAsking = createStore(false);

/** Puts a question of the phone's own to the user. */
export async function whilePhoneAsks<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  isPhoneAsking.set(true);
  try {
    return await ask();
  } finally {
    isPhoneAsking.set(false);
  }
}

type Answers = Partial<Record<Permission, PermissionAnswer>>;

/** What a phone can do to ask its user. */
interface Phone {
  /** After the first refusal an app has to explain itself, and after no other. */
  wasRefusedOnce: (permission: Permission) => Promise<boolean>;
  /** Puts the app's own reasons to the user, who may not want to hear the question itself. */
  agreesTo: (reasons: Rationale) => Promise<boolean>;
  request: (permission: Permission) => Promise<RequestAnswer>;
  requestAll: (permissions: readonly Permission[]) => Promise<Answers>;
}

/**
 * How the app asks for permissions. A phone shows one question at a time and drops those that come meanwhile,
 * so they take turns; whoever asks for the same thing at once shares the question.
 */
export function createQuestions(phone: Phone) {
  const inTurn = createQueue();
  const shareOne = createShared<RequestAnswer>(inTurn);
  const shareAll = createShared<Answers>(inTurn);
  /** What the user didn't want to be asked for now. */
  const putOff = new Set<Permission>();

  async function ask(permission: Permission, reasons?: Rationale): Promise<RequestAnswer> {
    if (reasons && (await phone.wasRefusedOnce(permission)) && !(await phone.agreesTo(reasons))) {
      putOff.add(permission);
      return "denied";
    }
    return phone.request(permission);
  }

  /** Asks for a permission, after the reasons where the phone thinks them needed. */
  const askPermission = (permission: Permission, reasons?: Rationale): Promise<RequestAnswer> =>
    shareOne(permission, () => ask(permission, reasons));

  return {
    askPermission,
    /** Asks for what the phone allows already: only the app's own reasons are put to the user. */
    askAnew: (permission: Permission, reasons: Rationale): Promise<RequestAnswer> =>
      shareOne(permission, async () => ((await phone.agreesTo(reasons)) ? "granted" : "denied")),
    /** For questions that come by themselves: who has put one off is left in peace while the app runs. */
    askUnlessPutOff: async (permission: Permission, reasons: Rationale): Promise<RequestAnswer> =>
      putOff.has(permission) ? "denied" : askPermission(permission, reasons),
    /** For another user of the phone, who has put off nothing. */
    forgetPutOff: () => putOff.clear(),
    /** Asks for several permissions in one go. */
    async askPermissions<P extends Permission>(
      permissions: readonly P[],
    ): Promise<Record<P, PermissionAnswer>> {
      const answers = await shareAll(permissions.join(), () => phone.requestAll(permissions));
      return Object.fromEntries(
        permissions.map((permission) => [permission, answers[permission] ?? "denied"]),
      ) as Record<P, PermissionAnswer>;
    },
  };
}

function createShared<Answer>(inTurn: ReturnType<typeof createQueue>) {
  const open = new Map<string, Promise<Answer>>();
  return (what: string, ask: () => Promise<Answer>): Promise<Answer> => {
    const asked = open.get(what) ?? inTurn(ask).finally(() => open.delete(what));
    open.set(what, asked);
    return asked;
  };
}
