/**
 * The face and hand rules can also run inside a web page. The phone's engine keeps no source of its
 * functions and a minifier renames them, so the rules are written as text, in ES5 for any page, and
 * the app's own functions are made from that same text.
 */
export function rulesFrom<Rules>(text: string, names: (keyof Rules & string)[]): Rules {
  return new Function(`return ${scopeOf(text, names)};`)() as Rules;
}

/** An expression that gives the named functions of the text and keeps its other names inside. */
export function scopeOf(text: string, names: string[]): string {
  const members = names.map((name) => `${name}: ${name}`).join(", ");
  return `(function () { "use strict"; ${text} return { ${members} }; })()`;
}

export const NUMBER_TEXT = `
function finite(value, otherwise) {
  return typeof value === "number" && isFinite(value) ? value : otherwise;
}

function twoDecimals(value) {
  return (Math.round(finite(value, 0) * 100) / 100).toFixed(2);
}
`;
