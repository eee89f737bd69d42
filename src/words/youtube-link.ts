const WATCH_HOSTS = ["youtube.com", "youtube-nocookie.com"];

/** The id of the video that a link to YouTube names, or null. */
export function youtubeId(link: string): string | null {
  const id = namedVideo(link);
  return id && /^[\w-]{11}$/.test(id) ? id : null;
}

function namedVideo(link: string): string | null | undefined {
  const url = parseUrl(link);
  if (url?.protocol !== "https:") return null;
  const host = url.hostname.replace(/^www\./, "").replace(/^m\./, "");
  const [first = "", second] = url.pathname.split("/").filter(Boolean);
  if (host === "youtu.be") return first;
  if (!WATCH_HOSTS.includes(host)) return null;
  if (url.pathname === "/watch") return /[?&]v=([^&]*)/.exec(url.search)?.[1];
  return ["embed", "shorts", "live"].includes(first) ? second : null;
}

function parseUrl(link: string): URL | null {
  try {
    return new URL(link);
  } catch {
    return null;
  }
}

/** The address of the picture that YouTube shows for a video. */
export function youtubeThumbnail(id: string): string {
  return `https://i.ytimg.com/vi/${id}/hqdefault.jpg`;
}

export function youtubePoster(link: string): string | null {
  const id = youtubeId(link);
  return id && youtubeThumbnail(id);
}
