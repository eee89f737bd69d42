import { useState } from "react";
import { pickPhoto } from "../platform/gallery";
import { answerOrLook } from "../services/answer-or-look";
import { orSay } from "../services/http/server-words";
import type { Session } from "../services/http/session";
import { useSaves } from "../services/use-saves";
import { readAvatar, saveAvatar } from "./assistant-client";

const FAILED = "Could not make that avatar.";

/** Has the user pick a photo, and the server make their picture of it. */
export function usePictureMaker(
  session: Session,
  current: string,
  onPicture: (image: string) => void,
) {
  const [photo, setPhoto] = useState("");
  // What comes late from the server is for the next visit.
  const [preview, setPreview] = useState(current);
  const { busy, error, complain, save } = useSaves({ oneAtATime: true });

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

  function make(style: string) {
    if (!photo && !current) return complain("Choose a photo first.");
    void save(style, FAILED, async () => {
      const making = answerOrLook(
        () => saveAvatar(session, photo, style),
        async () => {
          const now = await readAvatar(session);
          return now === current ? null : now;
        },
      );
      const image = await orSay(FAILED, making);
      if (!image) return;
      setPreview(image);
      // Also when the user has left: the picture is made.
      onPicture(image);
    });
  }

  return {
    photo,
    preview,
    /** The style that it is being drawn in; "" for none. */
    making: busy,
    error,
    pick,
    make,
  };
}
