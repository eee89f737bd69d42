import { useState } from "react";
import { pickPhoto } from "../platform/gallery";
import { answerOrLook } from "../services/answer-or-look";
import { orSay } from "../services/http/server-words";
import type { Session } from "../services/http/session";
import { useSave } from "../services/use-save";
import { readAvatar, saveAvatar } from "./assistant-client";

/** Has the user pick a photo, and the server make their picture of it. */
export function usePictureMaker(
  session: Session,
  current: string,
  onPicture: (image: string) => void,
) {
  const [photo, setPhoto] = useState("");
  // What comes late from the server is for the next visit.
  const [preview, setPreview] = useState(current);
  const [style, setStyle] = useState("");
  const { isSaving, error, complain, save } = useSave("Could not make that avatar.");

  async function pick() {
    complain("");
    try {
      const picked = await pickPhoto();
      if (!picked) return;
      setPhoto(picked);
      setPreview(picked);
    } catch {
      complain("Could not open the gallery.");
    }
  }

  function make(chosen: string) {
    if (isSaving) return;
    if (!photo && !current) return complain("Choose a photo first.");
    setStyle(chosen);
    void save(async () => {
      const making = answerOrLook(
        () => saveAvatar(session, photo, chosen),
        async () => {
          const now = await readAvatar(session);
          return now === current ? null : now;
        },
      );
      const image = await orSay("Could not make that avatar.", making);
      if (!image) return;
      setPreview(image);
      // Also when the user has left: the picture is made.
      onPicture(image);
    });
  }

  return { photo, preview, making: isSaving ? style : "", error, pick, make };
}
