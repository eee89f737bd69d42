/**
 * The last copy of the lists that screens show again at once. A copy belongs to the account that
 * loaded it; whoever changes the data on the server marks the copy stale, and its next reader loads
 * it anew. What a list holds is up to the screen that keeps it here.
 */

interface ListCacheSlot {
  deviceKey: string;
  data: unknown;
  stale: boolean;
}

function createListCache() {
  let slot: ListCacheSlot | null = null;
  const slotOf = (deviceKey: string) =>
    deviceKey !== "" && slot?.deviceKey === deviceKey ? slot : null;

  return {
    put(deviceKey: string, data: unknown): void {
      if (deviceKey) slot = { deviceKey, data, stale: false };
    },
    /** The account's copy, stale or not; null for none. */
    peek: <Data>(deviceKey: string) => (slotOf(deviceKey)?.data ?? null) as Data | null,
    isStale: (deviceKey: string) => slotOf(deviceKey)?.stale ?? true,
    /** Without a device key it marks the copy of any account. */
    markStale(deviceKey = ""): void {
      if (slot && (!deviceKey || slotOf(deviceKey))) slot = { ...slot, stale: true };
    },
  };
}

export const {
  put: putHome,
  peek: peekHome,
  isStale: isHomeStale,
  markStale: markHomeStale,
} = createListCache();

export const {
  put: putLiveChat,
  peek: peekLiveChat,
  isStale: isLiveChatStale,
  markStale: markLiveChatStale,
} = createListCache();

export const {
  put: putNotices,
  peek: peekNotices,
  isStale: isNoticesStale,
  markStale: markNoticesStale,
} = createListCache();

export const {
  put: putCuratorix,
  peek: peekCuratorix,
  isStale: isCuratorixStale,
  markStale: markCuratorixStale,
} = createListCache();

/** Finds or shelves have changed on the server. */
export function markLibraryChanged(deviceKey?: string): void {
  markCuratorixStale(deviceKey);
  markHomeStale(deviceKey);
}

/** A room was made or joined, or has something new. */
export function markRoomsChanged(deviceKey?: string): void {
  markLibraryChanged(deviceKey);
  markLiveChatStale(deviceKey);
  markNoticesStale(deviceKey);
}
