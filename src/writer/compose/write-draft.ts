/** Where the write composer keeps its draft. */
export const writeDraft = (deviceKey: string) => [deviceKey, "write composer"] as const;
