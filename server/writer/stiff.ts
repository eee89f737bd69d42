import { isEnglish } from "./english";

/** What only letters and assistants say, and what a person would. Further down stands what is shorter. */
const PHRASES: [written: string, said: string][] = [
  // Sentences that only announce others
  ["(?:please|kindly) (?:be (?:advised|informed)|note) that ", ""],
  ["it (?:is important to note|should be noted) that ", ""],
  [
    "(?:this is|(?:I|we)(?: am| are|'m|'re) (?:writing|pleased|happy)|(?:I|we)(?: would|'d) like|(?:I|we) (?:wish|want)) to (?:inform you|let you know) that ",
    "",
  ],
  ["(?:I|we) regret to inform you that ", "sorry, "],
  ["(?:I am|I'm) writing (?:this (?:message |email |letter ))?to ", "I'd like to "],
  ["(?:I|we)(?: am| are|'m|'re) (?:pleased|happy|excited) to announce that ", "good news: "],
  ["in today's (?:fast-paced |digital |modern )*(?:world|age), ", ""],
  ["it is with (?:great |much )?pleasure that I ", "I'm happy to "],

  // Greetings, thanks and excuses
  ["I hope this (?:message|email) finds you well[.,]?", "hope you're doing well."],
  ["dear (?:sir or madam|sir/madam|sir|madam),", "hello,"],
  ["(?:I|we) look forward to ", "looking forward to "],
  [
    "thank you for your (?:patience|understanding)(?: and (?:patience|understanding))?",
    "thanks for being so patient",
  ],
  [
    "(?:I|we)(?: would|'d) like to (?:thank you|express (?:my|our) (?:sincere |deepest )?(?:gratitude|thanks|appreciation)) for ",
    "thanks for ",
  ],
  ["your continued support", "your support"],
  ["(?:I|we) (?:sincerely )?apologi[sz]e for ", "sorry for "],
  ["(?:the|any) inconvenience(?: (?:this may have )?caused)?", "the trouble"],

  // Requests
  [
    "I(?: would|'d) (?:be grateful|(?:really |greatly )?appreciate it) if you could ([^.!?\\n]+)\\.?",
    "could you $1?",
  ],
  ["(?:please |(?<=^|[.!?] ))do(?: not|n't) hesitate to", "feel free to"],
  ["should you have (?=any )", "if you have "],
  ["(?:please )?find (?:attached|enclosed) (?=the |my |our |a )", "I've attached "],
  ["at your earliest convenience", "when you can"],
  ["kindly (?=\\w)", "please "],
  ["provide (me|us) with", "give $1"],
  ["an update (?:regarding|on|about) the status of", "an update on"],
  ["any further", "any more"],
  ["request (?=an? )", "ask for "],

  // Single things
  ["(?:will not|won't) be able to", "can't"],
  ["cannot", "can't"],
  ["(I|you|we|they|he|she)(?: am| is| are|'m|'re|'s) (?:unable|not able) to", "$1 can't"],
  ["(?<=can't )attend(?= (?:the|your|our|my)\\b)", "make it to"],
  ["as per (?:our|the) (?:conversation|discussion|call)", "as we discussed"],
  ["as per your request", "as you asked"],
  ["due to the fact that", "because"],
  ["in the event that", "if"],
  ["at (?:this point in|the present) time", "right now"],
  ["prior to", "before"],
  ["(?:with regards? to|regarding)", "about"],
  ["^in order to", "to"],
  ["(?<=^|[.!?;] )(?:furthermore|moreover|additionally),", "also,"],
  ["utili[sz]e", "use"],
  [
    "(?<=\\b(?:to|we|you|they|can|will) )leverage(?= (?:the|our|your|their|its|this|these|an?)\\b)",
    "use",
  ],
  ["leverages", "uses"],
  ["delve into", "look at"],
  ["an innovative", "a new"],
  ["innovative", "new"],
  ["cutting-edge", "new"],
  ["seamless", "smooth"],
  ["extremely", "really"],
  ["the delay in (?:my|our) (?:response|reply)", "the late reply"],
  ["(?<=please )ensure", "make sure"],
  ["is currently being", "is being"],
  ["require(?= (?:any|more|your|help|the|an?)\\b)", "need"],
  ["(?<=\\b(?:to|will|can) )commence", "start"],
  ["purchase(?= (?:the|a|an|some|new)\\b)", "buy"],
  ["assistance", "help"],
  ["numerous", "many"],
  ["approximately", "about"],
  ["facilitate", "help with"],
  ["the implementation of", "setting up"],
  ["the optimi[sz]ation of", "improving"],
  ["is (?:essential|crucial|paramount)(?=[.!])", "really matters"],
];

const STIFF = PHRASES.map(([written, said]): [RegExp, string] => {
  const end = /\w$/.test(written) ? "\\b" : "";
  return [new RegExp(`(?<![\\w’-])${written}${end}`.replaceAll("'", "['’]"), "gimu"), said];
});

/** Without the phrases that give an assistant away. What opens a sentence then may need a capital. */
export const loosened = (text: string): string =>
  isEnglish(text)
    ? STIFF.reduce((words, [written, said]) => words.replace(written, said), text)
    : text;
