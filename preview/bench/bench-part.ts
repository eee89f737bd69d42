import type { ComponentType } from "react";

/** Somebody who is signed in to the local server. */
export interface BenchSession {
  apiBaseUrl: string;
  deviceKey: string;
}

/** Screens and parts that no control of the app reaches, by name, each with real properties. */
export type BenchParts = Record<string, ComponentType<{ session: BenchSession }>>;
