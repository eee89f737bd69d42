/** Where the write composer keeps its draft: it doesn't know the account, which signing out ends. */
export const WRITE_DRAFT = ["", "write composer"] as const;
