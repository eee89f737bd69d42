import type { Account } from "../../services/account/account-client";
import { orSay, serverWords } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { useSavedTexts } from "../../services/saved-texts/use-saved-texts";
import { useSave } from "../../services/use-save";
import { handleFor } from "./handle";
import { useHandleCheck } from "./use-handle-check";
import { loadAccount, saveAccount, useMe } from "./use-me";

const FAILED = "Could not save your profile.";

export interface AccountFormOptions extends Session {
  /** The account as it was last loaded. */
  initial: Account | null;
  /** Hears of a save that ends while the form is still open, with nothing newer typed in it. */
  onSaved: (account: Account) => void;
}

const fieldsOf = ({ username, display_name, bio }: Account) => ({
  handle: username.trim(),
  name: display_name.trim(),
  bio,
});
export type AccountFields = ReturnType<typeof fieldsOf>;

/** The account's fields: what the server says until the user types, then what the user types. */
export function useAccountForm({ initial, onSaved, ...session }: AccountFormOptions) {
  const me = useMe(session);
  const account = me.answer?.user ?? initial;
  const edited = useSavedTexts({
    key: [session.deviceKey, "account"],
    saved: account ? fieldsOf(account) : undefined,
    values: ["handle", "name", "bio"],
    read: async () => fieldsOf(await loadAccount(session)),
    // The server takes what it is sent as the whole profile.
    write: async (_, { handle, name, bio }) =>
      fieldsOf(await saveAccount(session, { username: handle, display_name: name, bio })),
  });
  const fields = edited.texts;
  const typed = fields?.handle ?? "";
  const own = account ? fieldsOf(account).handle : "";
  const handle = handleFor(typed, own);
  const check = useHandleCheck(session, { isEmpty: typed.trim() === "", handle, own });
  const { isSaving, error, complain, save } = useSave(FAILED);

  return {
    /** Missing until the account is known. */
    fields,
    isLoading: me.isFirstLoad,
    loadError: me.error || "Could not load your account",
    type: edited.type,
    leave: edited.leave,
    email: account?.email.trim() ?? "",
    phone: account?.phone.trim() ?? "",
    /** As it will be saved. */
    handle,
    check,
    isSaving,
    error: error || (isSaving ? "" : edited.error(FAILED, serverWords)),
    save() {
      if (!check.available) {
        complain(check.message || "That username is not available.");
        return;
      }
      // As the server will answer, so that an answer that is lost is known by it.
      edited.type("handle", handle);
      void save(
        async () => {
          // Who types on isn't done.
          const isDone = await orSay(FAILED, edited.save());
          return isDone && (await me.load()).user;
        },
        (user) => user && onSaved(user),
      );
    },
    reload: me.reload,
  };
}
