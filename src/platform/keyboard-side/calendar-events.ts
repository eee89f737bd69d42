import { NativeModules } from "react-native";
import { longJob } from "../native-answer";
import type { CalendarEvents } from "./calendar-events.types";

export function calendarEvents(): CalendarEvents {
  const { readEvents, addEvent }: CalendarEvents = NativeModules.CalendarEvents ?? {};
  return { readEvents: longJob(readEvents), addEvent: longJob(addEvent) };
}
