import { NativeModules } from "react-native";
import type { CalendarEvents } from "./calendar-events.types";

export const calendarEvents = (): CalendarEvents => NativeModules.CalendarEvents ?? {};
