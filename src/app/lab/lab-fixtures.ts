import { DEMO_FIND_ID } from "../../services/finds/demo-find";
import type { ShareLanding } from "../../services/finds/share-landing";
import type { ContactThread } from "../../services/writing/threads-client";

export const SAMPLE_THREAD: ContactThread = {
  id: "t-meera",
  app_package: "com.whatsapp",
  contact_name: "Meera",
  title: "Meera",
  tone: "warm, a little dry",
  goal: "find a day for the museum",
  relationship: "friend",
  closeness: "close",
  voice: "short lines, no capitals",
  summary: "",
  last_active_at: null,
};

export const SAMPLE_LANDING: ShareLanding = {
  id: DEMO_FIND_ID,
  title: "Monsoon walk",
  url: "https://www.instagram.com/reel/monsoon-walk/",
  text: "A slow walk through the old town while the first rain of the year comes down.",
  sourceApp: "com.instagram.android",
  note: "",
};
