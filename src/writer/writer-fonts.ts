import { useEffect } from "react";
import { loadWebFonts } from "../platform/drawing/web-fonts";

/** A tool with a look of its own names its link itself. */
export const useWriterFonts = (link = "kiru-rewrite-type") =>
  useEffect(() => loadWebFonts(link, ["Outfit:wght@400;500"]), [link]);
