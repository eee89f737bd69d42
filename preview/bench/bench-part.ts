import type { ComponentType } from "react";
import type { Session } from "../../src/services/http/session";

/** Screens and parts that no control of the app reaches, by name, each with real properties. */
export type BenchParts = Record<string, ComponentType<{ session: Session }>>;
