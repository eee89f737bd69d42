/** Places that exist nowhere, for questions about any town. */
export const INVENTED_PLACES = {
  cafes: [
    ["Second Cup of Rain", "filter coffee, ghee biscuits and one good window"],
    ["The Slow Spoon", "banana bread, and nobody who hurries you"],
    ["Tin Kettle", "nine kinds of chai and a shelf of old comics"],
    ["Paper Boat Coffee", "cold brew by the pond, with room for a sketchbook"],
    ["Corner Saucer", "small tables, large cups, closed on Mondays"],
    ["Half Past Mocha", "open late, with lamps instead of ceiling lights"],
  ],
  restaurants: [
    ["The Brass Ladle", "thalis on brass plates, refilled until you give up"],
    ["Seven Chillies", "hot, hotter, and a yoghurt that saves you"],
    ["Long Table", "one table for everybody, and one menu a day"],
    ["Monsoon Kitchen", "rasam, pepper fry and a roof to watch the rain from"],
    ["Uncle Basil", "thin pizza, thick soup, loud family"],
    ["Green Bowl", "millets and greens that taste like more"],
  ],
  hotels: [
    ["The Quiet Landing", "eleven rooms around a courtyard with a mango tree"],
    ["Lantern House", "an old town house, with breakfast on the roof"],
    ["Pillow & Post", "small clean rooms next to the old post office"],
    ["Hotel Far Window", "every room looks at the hills, also the cheap ones"],
    ["The Sleeping Tram", "beds in a retired tram, better than it sounds"],
    ["Verandah Nine", "nine verandahs, nine hammocks, one slow cook"],
  ],
} satisfies Record<string, [name: string, about: string][]>;
