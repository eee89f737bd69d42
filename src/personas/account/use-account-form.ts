import { useRef, useState } from "react";
import { type Account, patchMe } from "../../services/account/account-client";
import { orSay } from "../../services/http/server-words";
import type { Session } from "../../services/http/session";
import { useSave } from "../../services/use-save";
import { cleanHandle, handleProblem } from "./handle";
import { useHandleCheck } from "./use-handle-check";
import { accountSaved, useMe } from "./use-me";

const FAILED = "Could not save your profile.";

interface Fields {
  handle: string;
  name: string;
  bio: string;
}

export interface AccountFormOptions extends Session {
  /** The account as it was last loaded. */
  initial: Account | null;
  /** Hears of a save that ends while the form is still open, with nothing newer typed in it. */
  onSaved: (account: Account) => void;
}

/** The account's fields: what the server says until the user types, then what the user types. */
export function useAccountForm({ initial, onSaved, ...session }: AccountFormOptions) {
  const { answer, reload } = useMe(session);
  const newest = answer?.user ?? initial;
  // What was on screen when the user began: a later answer changes nothing under their hands.
  const [edit, setEdit] = useState<{ of: Account | null; typed: Partial<Fields> } | null>(null);
  const { isSaving, error, complain, save } = useSave(FAILED);
  const editCount = useRef(0);

  const shown = edit ? edit.of : newest;
  const fields: Fields = {
    handle: shown?.username.trim() ?? "",
    name: shown?.display_name.trim() ?? "",
    bio: shown?.bio ?? "",
    ...edit?.typed,
  };
  const check = useHandleCheck(session, fields.handle);

  /** A field that never showed anything says nothing about what the server holds. */
  const toSend = (field: "name" | "bio", known?: string) =>
    shown || edit?.typed[field] !== undefined ? fields[field].trim() : known;

  const saveFields = () => {
    const handle = cleanHandle(fields.handle);
    const problem =
      handleProblem(handle) ||
      (!check.available && (check.message || "That username is not available."));
    if (problem) {
      complain(problem);
      return;
    }
    const edited = editCount.current;
    void save(
      async () => {
        const changes = {
          username: handle,
          display_name: toSend("name", newest?.display_name),
          bio: toSend("bio", newest?.bio),
        };
        const { user } = await orSay(FAILED, patchMe(session, changes));
        accountSaved(session.deviceKey, user);
        return user;
      },
      (user) => {
        // Who types on isn't done.
        if (editCount.current === edited) onSaved(user);
      },
    );
  };

  return {
    fields,
    change(typed: Partial<Fields>) {
      editCount.current += 1;
      setEdit({ of: shown, typed: { ...edit?.typed, ...typed } });
    },
    email: shown?.email.trim() ?? "",
    phone: shown?.phone.trim() ?? "",
    check,
    isSaving,
    error,
    save: saveFields,
    reload,
  };
}
