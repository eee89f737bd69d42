import { useState } from "react";
import { pickFromGallery } from "../platform/gallery";
import type { GalleryPick } from "../platform/gallery.types";
import { useEdit } from "../services/drafts";
import { keepTyped } from "../services/finds/find-deeds";
import type { Session } from "../services/http/session";
import { useSaves } from "../services/use-saves";
import { firstWebAddress } from "../words/web-address";
import { type CreatorPack, createCreatorPack } from "./analyses-client";
import type { AnalysisJob } from "./analysis-job";
import { analyzeOnce } from "./analyze-once";
import { mediaFrom } from "./picked-media";
import type { PickedMedia } from "./types";
import { uploadCreatorMedia } from "./upload-media";
import { usableLink } from "./usable-link";

/** What is to be analyzed: a link, or a file of the phone. One takes the other's place. */
export function useSource(session: Session, job: AnalysisJob, isWorking: boolean) {
  /** What the last analysis was begun with stays in the fields for as long as they show. */
  const [begun, setBegun] = useState({ link: "", notes: "" });
  const link = useEdit(begun.link, session.deviceKey, "analysis link");
  const notes = useEdit(begun.notes, session.deviceKey, "analysis notes");
  const [picked, setPicked] = useState<PickedMedia | null>(null);
  const [savedUrl, setSavedUrl] = useState("");
  const [uploadPercent, setUploadPercent] = useState<number | null>(null);
  const url = usableLink(link.text);
  // What becomes of one link is told under no other.
  const { saving, error, complain, save } = useSaves().about(url);
  const isBusy = isWorking || saving.includes("start");

  function forgetErrors() {
    complain("");
    job.forgetError();
  }

  function changeLink(typed: string) {
    link.type(typed);
    if (typed.trim()) setPicked(null);
    forgetErrors();
  }

  function changeMedia(media: PickedMedia | null) {
    link.type("");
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

  /** What was typed goes with it, so that nobody begins the same twice, and is back after a failure. */
  async function begin(create: () => Promise<CreatorPack>): Promise<void> {
    const texts = { link: link.text, notes: notes.text };
    setBegun(texts);
    link.forget();
    notes.forget();
    try {
      await job.begin(create);
    } catch (failure) {
      if (link.typed() === undefined) link.type(texts.link);
      if (notes.typed() === undefined) notes.type(texts.notes);
      throw failure;
    }
  }

  const analyzeLink = (wishes: string) =>
    analyzeOnce(
      session,
      url,
      { url, notes: wishes },
      (post) => createCreatorPack(session, post),
      (analysis) => analysis.url === url,
    );

  const analyzeFile = (file: PickedMedia, wishes: string) =>
    analyzeOnce(
      session,
      file.kind,
      { file, notes: wishes },
      upload,
      ({ kind }) => kind === file.kind,
    );

  async function upload({ file, notes }: { file: PickedMedia; notes: string }) {
    setUploadPercent(0);
    try {
      return await uploadCreatorMedia(session, file, notes, (share) =>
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
    notes: { text: notes.text, onChange: notes.type },
    uploadPercent,
    canAnalyze: !isBusy && (url !== "" || picked !== null),
    onAnalyze() {
      if (isBusy) return;
      const wishes = notes.text.trim();
      const create = url
        ? () => analyzeLink(wishes)
        : picked && (() => analyzeFile(picked, wishes));
      if (create) void save("start", "Analyze failed", () => begin(create));
    },
    link: {
      text: link.text,
      isUsable: url !== "",
      onChange: changeLink,
      onClear: () => changeLink(""),
      onSave() {
        if (!url) return;
        job.forgetError();
        setSavedUrl("");
        // One without "https://" stands alone.
        const typed = firstWebAddress(link.text) ? link.text : url;
        const keep = () => keepTyped(session, "link", typed);
        void save("link", "Could not save", keep, () => setSavedUrl(url));
      },
      isSaving: saving.includes("link"),
      savedNotice: url && url === savedUrl ? "Saved to Curatorix" : "",
    },
    media: {
      picked,
      onPick() {
        if (isBusy || link.text.trim()) return;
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
