import type { ComponentType } from "react";

// Whoever tries the app in a browser sees its failures in the console.
export const initShellSentry = () => {};

export const reportCrash: (error: unknown) => void = () => {};

export const wrapShell = (root: ComponentType) => root;
