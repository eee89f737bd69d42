const ADDRESS = /^[a-z][a-z\d+.-]*:\/\/(?:[^/?#]*@)?([^/?#]+)([^?#]*)/i;

interface Address {
  /** With its port, if it names one. */
  host: string;
  /** Decoded; begins with "/" unless it is empty. */
  path: string;
}

/**
 * Reads web addresses and in-app links alike; null for what is neither. The phone's own reader finds
 * no host in "kiru://find/1".
 */
export function parseAddress(link: string): Address | null {
  // Browsers take a "\" for a "/", and end the host there.
  const [, host, path = ""] = ADDRESS.exec(link.trim().replaceAll("\\", "/")) ?? [];
  if (!host) return null;
  try {
    return { host: host.toLowerCase(), path: decodeURIComponent(path) };
  } catch {
    return null;
  }
}
