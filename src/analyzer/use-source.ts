import { useState } from "react";
import { pickFromGallery } from "../platform/gallery";
import type { GalleryPick } from "../platform/gallery.types";
import { createFind } from "../services/finds/finds-client";
import type { Session } from "../services/http/session";
import { markLibraryChanged } from "../services/server-data/changes";
import { useSaves } from "../services/use-saves";
import { createCreatorPack } from "./analyses-client";
import type { AnalysisJob } from "./analysis-job";
import { mediaFrom } from "./picked-media";
import type { PickedMedia } from "./types";
import { uploadCreatorMedia } from "./upload-media";
import { usableLink } from "./usable-link";

/** What is to be analyzed: a link, or a file of the phone. One takes the other's place. */
export function useSource(session: Session, job: AnalysisJob, isWorking: boolean) {
  const { saving, error, complain, save } = useSaves();
  const [text, setText] = useState("");
  const [notes, setNotes] = useState("");
  const [picked, setPicked] = useState<PickedMedia | null>(null);
  const [savedUrl, setSavedUrl] = useState("");
  const [uploadPercent, setUploadPercent] = useState<number | null>(null);
  const url = usableLink(text);
  const isBusy = isWorking || saving.includes("start");

  function forgetErrors() {
    complain("");
    job.forgetError();
  }

  function changeLink(typed: string) {
    setText(typed);
    if (typed.trim()) setPicked(null);
    forgetErrors();
  }

  function changeMedia(media: PickedMedia | null) {
    setText("");
    setPicked(media);
    forgetErrors();
  }

  async function pick(): Promise<PickedMedia | null> {
    const found = await pickFromGallery().catch((): GalleryPick => ({}));
    if (!found.item && found.error === undefined) return null;
    const media = mediaFrom(found);
    if ("refusal" in media) throw new Error(media.refusal);
    return media;
  }

  async function upload(file: PickedMedia) {
    setUploadPercent(0);
    try {
      return await uploadCreatorMedia(session, file, notes.trim(), (share) =>
        // All of it is up only when the server says so.
        setUploadPercent(Math.min(99, Math.round(share * 100))),
      );
    } finally {
      setUploadPercent(null);
    }
  }

  return {
    error,
    forgetErrors,
    notes: { text: notes, onChange: setNotes },
    uploadPercent,
    canAnalyze: !isBusy && (url !== "" || picked !== null),
    onAnalyze() {
      if (isBusy) return;
      const create = url
        ? () => createCreatorPack(session, { url, notes: notes.trim() })
        : picked && (() => upload(picked));
      if (create) void save("start", "Analyze failed", () => job.begin(create));
    },
    link: {
      text,
      isUsable: url !== "",
      onChange: changeLink,
      onClear: () => changeLink(""),
      onSave() {
        if (!url) return;
        job.forgetError();
        setSavedUrl("");
        const keep = async () => {
          await createFind(session, { url, source_app: "kiru" });
          markLibraryChanged(session.deviceKey);
        };
        void save("link", "Could not save", keep, () => setSavedUrl(url));
      },
      isSaving: saving.includes("link"),
      savedNotice: url && url === savedUrl ? "Saved to Curatorix" : "",
    },
    media: {
      picked,
      onPick() {
        if (isBusy || text.trim()) return;
        job.forgetError();
        void save("pick", "", pick, (media) => {
          if (!media) return;
          job.forget();
          changeMedia(media);
        });
      },
      onClear: () => changeMedia(null),
    },
  };
}
