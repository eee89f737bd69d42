/*
 * Answers questions about the weather with figures drawn from dice instead of a forecast. A text
 * that doesn't ask for weather gives null; otherwise the day is read first, and the place is
 * looked for in what remains. The place and the day then seed the dice, and the results go into
 * the cards.
 */
import { createDice } from "../dice";
import type { Answerer } from "./answer";
import { withCards } from "./cards";
import { askFor } from "./missing";
import { dayName, phoneTime } from "./phone-time";
import { placeIn } from "./place-words";
import { readWhen } from "./when-words";

/**
 * Has no "g" flag, so `test` keeps no position between calls and `replace` below removes just the
 * first match.
 */
const ASKS = /\b(?:weather|forecast|raining)\b|\b(?:is|will) it (?:rain|snow)\b/i;

/** From dry to wet, with the least and the most chance of rain. */
const SKIES: [sky: string, least: number, most: number][] = [
  ["clear sky", 0, 5],
  ["sun behind some haze", 0, 15],
  ["a few clouds", 5, 25],
  ["mostly cloudy", 20, 45],
  ["a shower in the afternoon", 50, 75],
  ["steady rain", 75, 95],
];
const WINDS = ["N", "NE", "E", "SE", "S", "SW", "W", "NW"];

/** Invents the weather; a place and a day always have the same. */
export const answerWeather: Answerer = ({ text, place, world, account }) => {
  if (!ASKS.test(text)) return null;
  const now = phoneTime(world, account);
  const { day = now, rest } = readWhen(text, now);
  // "Weather Pune" names it as well.
  const where = placeIn(rest) || placeIn(`in ${rest.replace(ASKS, "")}`) || place;
  // Neither the text nor the `place` handed in has named one, so the answer is a question.
  if (!where) {
    return askFor("For which place?", "Weather", "weather in ");
  }

  // Seeded by the place alone, so its days stay within 3 degrees of one another's base.
  const climate = createDice(where.toLowerCase())(16, 30);
  const dice = createDice(`${where.toLowerCase()} ${dayName(day)}`);
  const degrees = climate + dice(-3, 3);
  // The sky limits the chance of rain below: "steady rain" never comes with 10%.
  const [sky, least, most] = SKIES[dice(0, SKIES.length - 1)];
  const cards = [
    { title: `${degrees}°C`, detail: "Daytime" },
    { title: `${degrees - dice(6, 10)}°C`, detail: "At night" },
    { title: `${dice(least, most)}%`, detail: "Chance of rain" },
    { title: `${dice(40, 90)}%`, detail: "Humidity" },
    { title: `${dice(3, 28)} km/h`, detail: `Wind ${WINDS[dice(0, WINDS.length - 1)]}` },
  ];
  return { body: withCards(`**${where}**, ${dayName(day)}: ${sky}.`, cards) };
};
