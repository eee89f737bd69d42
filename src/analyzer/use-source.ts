import { useState } from "react";
import { pickFromGallery } from "../platform/gallery";
import { createFind } from "../services/finds/finds-client";
import type { Session } from "../services/http/session";
import { markLibraryChanged } from "../services/server-data/changes";
import { type AnalysisJob, wordsOf } from "./analysis-job";
import { mediaFrom } from "./picked-media";
import type { PickedMedia } from "./types";
import { usableLink } from "./usable-link";

/** What is to be analyzed: a link, or a file of the phone. One takes the other's place. */
export function useSource(session: Session, job: AnalysisJob, isBusy: boolean) {
  const [text, setText] = useState("");
  const [picked, setPicked] = useState<PickedMedia | null>(null);
  const [saving, setSaving] = useState({ isSaving: false, savedNotice: "" });
  const url = usableLink(text);

  function change(typed: string) {
    setText(typed);
    setSaving((now) => ({ ...now, savedNotice: "" }));
    if (typed.trim()) setPicked(null);
    job.complain("");
  }

  async function pick() {
    if (isBusy || text.trim()) return;
    job.complain("");
    const pick = await pickFromGallery().catch(() => ({}));
    if (Object.keys(pick).length === 0) return;
    const media = mediaFrom(pick);
    if ("refusal" in media) return job.complain(media.refusal);
    change("");
    job.forget();
    setPicked(media);
  }

  /** Keeps the link in Curatorix, analyzed or not. */
  async function save() {
    if (!url || saving.isSaving) return;
    job.complain("");
    setSaving({ isSaving: true, savedNotice: "" });
    try {
      await createFind(session, { url, source_app: "kiru" });
      markLibraryChanged(session.deviceKey);
      setSaving({ isSaving: false, savedNotice: "Saved to Curatorix" });
    } catch (failure) {
      setSaving({ isSaving: false, savedNotice: "" });
      job.complain(wordsOf(failure, "Could not save"));
    }
  }

  return {
    url,
    picked,
    link: {
      text,
      isUsable: url !== "",
      onChange: change,
      onFocus: () => setPicked(null),
      onClear: () => change(""),
      onSave: save,
      ...saving,
    },
    media: {
      picked,
      onPick: pick,
      onClear() {
        setPicked(null);
        job.complain("");
      },
    },
  };
}
