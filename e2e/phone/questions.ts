/** What a phone puts to its user: dialogs of the app, and Android's own questions for permissions. */

/** Whoever is asked: the words that show, and what becomes of each answer. */
interface Question {
  words: string;
  answer: (isYes: boolean) => void;
}

type Answer = "granted" | "denied" | "never_ask_again";

const BUTTONS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };
const ACTIONS = { buttonClicked: "buttonClicked", dismissed: "dismissed" };

/**
 * Android puts one question at a time, and answers those that come meanwhile by itself: with nothing, which
 * React Native takes for a refusal. It wants reasons after the first refusal, and never asks after the second.
 * `tell` raises an event in the app, `setInFront` puts that behind another one or back.
 */
export function createQuestions(
  tell: (event: string, payload: unknown) => void,
  setInFront: (isInFront: boolean) => void,
) {
  /** Everything that was put to the user so far. */
  const shown: string[] = [];
  const given = new Set<string>();
  const refusals = new Map<string, number>();
  let dialog: Question | null = null;
  let question: Question | null = null;

  const refusalsOf = (permission: string) => refusals.get(permission) ?? 0;
  const answerNow = (permission: string): Answer => {
    if (given.has(permission)) return "granted";
    return refusalsOf(permission) === 1 ? "denied" : "never_ask_again";
  };
  const nameOf = (permission: string) => permission.replace("android.permission.", "");

  function request(permissions: string[]): Promise<Record<string, Answer>> {
    const answers = () =>
      Object.fromEntries(permissions.map((permission) => [permission, answerNow(permission)]));
    const open = permissions.filter(
      (permission) => !given.has(permission) && refusalsOf(permission) < 2,
    );
    if (open.length === 0 || question) return Promise.resolve(answers());
    return new Promise((resolve) => {
      const answer = (isYes: boolean) => {
        for (const permission of open) {
          if (isYes) given.add(permission);
          else refusals.set(permission, refusalsOf(permission) + 1);
        }
        resolve(answers());
      };
      question = { words: open.map(nameOf).join(" "), answer };
      shown.push(question.words);
      // Android's question is an app of its own, and this one is behind it.
      setInFront(false);
    });
  }

  function showAlert(
    { title = "", buttonNegative }: { title?: string; buttonNegative?: string },
    _fail: () => void,
    act: (action: string, button?: number) => void,
  ): void {
    // The newer one takes the place of the older.
    dialog?.answer(false);
    const answer = (isYes: boolean) => {
      if (isYes) act(ACTIONS.buttonClicked, BUTTONS.buttonPositive);
      else if (buttonNegative) act(ACTIONS.buttonClicked, BUTTONS.buttonNegative);
      else act(ACTIONS.dismissed);
    };
    dialog = { words: title, answer };
    shown.push(title);
  }

  const modules = {
    AppState: { getConstants: () => ({ initialAppState: "active" }) },
    DialogManagerAndroid: { getConstants: () => ({ ...BUTTONS, ...ACTIONS }), showAlert },
    PermissionsAndroid: {
      checkPermission: async (permission: string) => given.has(permission),
      shouldShowRequestPermissionRationale: async (permission: string) =>
        refusalsOf(permission) === 1 && !given.has(permission),
      requestPermission: async (permission: string) => (await request([permission]))[permission],
      requestMultiplePermissions: request,
    },
  };

  return {
    modules,
    shown,
    /** Gives permissions as the phone's settings do. */
    allow(...names: string[]) {
      for (const name of names) given.add(`android.permission.${name}`);
    },
    answer(isYes: boolean) {
      const answered = dialog ?? question;
      if (!answered) throw new Error("The phone asks nothing");
      if (dialog) dialog = null;
      else {
        question = null;
        setInFront(true);
      }
      answered.answer(isYes);
      tell("appStateFocusChange", true);
    },
    /** The app's activity goes, and Android's question with it: nobody ever hears an answer. */
    close() {
      dialog?.answer(false);
      dialog = null;
      question = null;
      setInFront(false);
    },
    open() {
      setInFront(true);
      tell("appStateFocusChange", true);
    },
  };
}
