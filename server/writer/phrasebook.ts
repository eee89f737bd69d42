/*
 * Translates short texts by looking phrases up in a table with a row for each meaning and a column
 * for each language. A phrase in any of the languages leads to its row, so the caller names only
 * the target. Patterns built from the table first decide whether every clause of a text can be put
 * together from known phrases; only then is each phrase swapped for its cell in the target column.
 * All of this is built once, when the module loads.
 */
import { isEnglish } from "./english";
import { punctuate } from "./sentences";

/** The languages of the translate key, in the order of the columns below. */
const LANGUAGES =
  "english | hindi | hinglish | french | german | spanish | portuguese | tamil | telugu | bengali | marathi | gujarati";

/** What people text most. */
const PHRASES = `
by the way | वैसे | waise | au fait | übrigens | por cierto | a propósito | சொல்ல மறந்துட்டேன் | అన్నట్టు | ভালো কথা | बरं का | બાય ધ વે
hey | अरे | arre | salut | hallo | hola | oi | ஹேய் | హే | আরে | अरे | અરે
good morning | सुप्रभात | subah ki salaam | bonjour | guten Morgen | buenos días | bom dia | காலை வணக்கம் | శుభోదయం | সুপ্রভাত | शुभ प्रभात | સુપ્રભાત
hello | नमस्ते | namaste | bonjour | guten Tag | buenas | olá | வணக்கம் | నమస్కారం | নমস্কার | नमस्कार | નમસ્તે
good night | शुभ रात्रि | shubh raatri | bonne nuit | gute Nacht | buenas noches | boa noite | இனிய இரவு | శుభ రాత్రి | শুভ রাত্রি | शुभ रात्री | શુભ રાત્રી
how are you | तुम कैसे हो | kaise ho | comment vas-tu | wie geht es dir | cómo estás | como você está | எப்படி இருக்கீங்க | ఎలా ఉన్నారు | কেমন আছো | कसे आहात | કેમ છો
what are you up to | क्या कर रहे हो | kya kar rahe ho | tu fais quoi | was machst du gerade | qué estás haciendo | o que você está fazendo | என்ன பண்றீங்க | ఏం చేస్తున్నారు | কী করছো | काय करताय | શું કરો છો
are you free | क्या तुम खाली हो | free ho kya | tu es libre | hast du Zeit | estás libre | você está livre | நேரம் இருக்கா | ఖాళీగా ఉన్నారా | তুমি কি ফ্রি | वेळ आहे का | સમય છે
where are you | तुम कहाँ हो | kahan ho | où es-tu | wo bist du | dónde estás | onde você está | எங்க இருக்கீங்க | ఎక్కడ ఉన్నారు | তুমি কোথায় | कुठे आहात | ક્યાં છો
I'm on my way | मैं रास्ते में हूँ | raaste mein hoon | je suis en route | ich bin unterwegs | voy en camino | estou a caminho | வந்துட்டு இருக்கேன் | దారిలో ఉన్నాను | আমি রাস্তায় আছি | मी वाटेत आहे | હું રસ્તામાં છું
I'm late | मुझे देर हो गई | late ho gaya | je suis en retard | ich bin spät dran | llego tarde | estou atrasado | லேட் ஆயிடுச்சு | ఆలస్యం అయింది | দেরি হয়ে গেছে | मला उशीर झाला | મને મોડું થયું
running late | देर हो रही है | late ho raha hai | en retard | etwas spät dran | con retraso | atrasado | லேட் ஆகுது | ఆలస్యం అవుతోంది | দেরি হচ্ছে | उशीर होतोय | મોડું થાય છે
let's meet | मिलते हैं | milte hain | on se voit | treffen wir uns | nos vemos | vamos nos encontrar | சந்திப்போம் | కలుద్దాం | দেখা করি | भेटूया | મળીએ
see you tomorrow | कल मिलते हैं | kal milte hain | à demain | bis morgen | hasta mañana | até amanhã | நாளைக்கு பார்க்கலாம் | రేపు కలుద్దాం | কাল দেখা হবে | उद्या भेटू | કાલે મળીએ
see you | फिर मिलेंगे | phir milenge | à bientôt | bis dann | hasta luego | até logo | பார்க்கலாம் | మళ్ళీ కలుద్దాం | দেখা হবে | भेटू | ફરી મળીશું
call me | मुझे फ़ोन करो | mujhe call karo | appelle-moi | melde dich | llámame | me liga | எனக்கு கால் பண்ணுங்க | నాకు కాల్ చేయండి | আমাকে ফোন করো | मला फोन करा | મને ફોન કરો
sounds good | बढ़िया | badhiya | ça marche | klingt gut | suena bien | combinado | நல்லா இருக்கு | బాగుంది | দারুণ | छान | સરસ
no problem | कोई बात नहीं | koi baat nahi | pas de problème | kein Problem | no hay problema | sem problemas | பரவாயில்லை | పర్వాలేదు | কোনো সমস্যা নেই | काही हरकत नाही | કંઈ વાંધો નહીં
thank you | धन्यवाद | shukriya | merci beaucoup | vielen Dank | muchas gracias | muito obrigada | மிக்க நன்றி | ధన్యవాదాలు | ধন্যবাদ | धन्यवाद | આભાર
thanks | शुक्रिया | thanks yaar | merci | danke | gracias | valeu | நன்றி | థాంక్స్ | থ্যাঙ্কস | आभारी आहे | થેંક્સ
sorry | माफ़ करना | maaf karna | désolé | tut mir leid | perdón | desculpa | மன்னிச்சிடுங்க | క్షమించండి | দুঃখিত | माफ करा | માફ કરજો
please | कृपया | please yaar | s'il te plaît | bitte | por favor | por gentileza | தயவுசெய்து | దయచేసి | দয়া করে | कृपया | મહેરબાની કરીને
happy birthday | जन्मदिन मुबारक | janamdin mubarak | joyeux anniversaire | alles Gute zum Geburtstag | feliz cumpleaños | feliz aniversário | பிறந்தநாள் வாழ்த்துக்கள் | పుట్టినరోజు శుభాకాంక్షలు | শুভ জন্মদিন | वाढदिवसाच्या शुभेच्छा | જન્મદિવસની શુભેચ્છા
I miss you | तुम्हारी याद आती है | teri yaad aa rahi hai | tu me manques | du fehlst mir | te extraño | estou com saudade | உன்னை மிஸ் பண்றேன் | నిన్ను మిస్ అవుతున్నాను | তোমাকে মিস করছি | तुझी आठवण येते | તારી યાદ આવે છે
I love you | मुझे तुमसे प्यार है | mujhe tumse pyaar hai | je t'aime | ich liebe dich | te amo | eu te amo | நான் உன்னை காதலிக்கிறேன் | నేను నిన్ను ప్రేమిస్తున్నాను | আমি তোমাকে ভালোবাসি | माझं तुझ्यावर प्रेम आहे | હું તને પ્રેમ કરું છું
take care | अपना ख़याल रखना | khayal rakhna | prends soin de toi | pass auf dich auf | cuídate | se cuida | பார்த்துக்கோங்க | జాగ్రత్త | ভালো থেকো | काळजी घे | ધ્યાન રાખજો
good luck | शुभकामनाएँ | all the best yaar | bonne chance | viel Glück | buena suerte | boa sorte | வாழ்த்துக்கள் | ఆల్ ది బెస్ట్ | শুভকামনা | शुभेच्छा | શુભેચ્છા
today | आज | aaj | aujourd'hui | heute | hoy | hoje | இன்னைக்கு | ఈరోజు | আজ | आज | આજે
tonight | आज रात | aaj raat | ce soir | heute Abend | esta noche | hoje à noite | இன்னைக்கு ராத்திரி | ఈ రాత్రి | আজ রাতে | आज रात्री | આજે રાત્રે
tomorrow | कल | kal | demain | morgen | mañana | amanhã | நாளைக்கு | రేపు | আগামীকাল | उद्या | આવતીકાલે
dinner | रात का खाना | raat ka khana | dîner | Abendessen | cena | jantar | டின்னர் | రాత్రి భోజనం | রাতের খাবার | रात्रीचे जेवण | રાતનું જમવાનું
coffee | कॉफ़ी | coffee | un café | Kaffee | café | um café | காபி | కాఫీ | কফি | कॉफी | કોફી
yes | हाँ | haan | oui | ja | sí | sim | ஆமா | అవును | হ্যাঁ | हो | હા
no | नहीं | nahi | non | nein | no | não | இல்ல | లేదు | না | नाही | ના
`;

/**
 * The place of a language here is its column in every row, so a new language needs a cell at the
 * same place in each row.
 */
const languages = LANGUAGES.split(" | ");
/**
 * A cell left out would shift all that follow it into the wrong language.
 */
const rows = PHRASES.trim()
  .split("\n")
  .map((row) => row.split(" | "));

/** Rows by what a phrase reads like in any of the languages. The upper of two rows counts. */
const rowOfPhrase = new Map<string, string[]>();
// Some phrases stand in two rows: "bonjour" is both "good morning" and "hello". The upper row
// keeps it, so into English it becomes "good morning", and moving rows changes translations.
for (const row of rows) {
  for (const phrase of row) {
    // Keys are in lower case, so whoever looks a phrase up has to lower it first.
    const key = phrase.toLowerCase();
    if (!rowOfPhrase.has(key)) rowOfPhrase.set(key, row);
  }
}

/**
 * Longest first, because a pattern takes the first alternative that fits: "see you" before "see
 * you tomorrow" would leave "tomorrow" to be translated by itself. Phrases go in unescaped, so the
 * table must stay without signs such as "?" or ".".
 */
const anyOf = (phrases: Iterable<string>) =>
  `(?:${[...phrases].sort((a, b) => b.length - a.length).join("|")})`;

/**
 * Finds the rows of the given phrases and accepts every cell in them, so "please" also lets
 * "bitte" and "por favor" through. A phrase that the table lacks adds nothing.
 */
const rowsOf = (...phrases: string[]) =>
  anyOf(phrases.flatMap((phrase) => rowOfPhrase.get(phrase.toLowerCase()) ?? []));

const ANY = anyOf(rowOfPhrase.keys());
/**
 * Keeps "no" from being found inside "know". `\b` would not do, as it takes only unaccented Latin
 * letters, digits and the underscore for parts of a word; marks count here because the vowel signs
 * of Indian scripts are marks, not letters.
 */
const ANY_PHRASE = new RegExp(String.raw`(?<![\p{L}\p{M}])${ANY}(?![\p{L}\p{M}])`, "giu");

/** What can be put together phrase by phrase: "please call me tomorrow", but not "no coffee". */
const CLAUSE = new RegExp(
  `^(?:${rowsOf("hello", "hey", "sorry", "please")} )?${ANY}(?: ${rowsOf("today", "tonight", "tomorrow")})?(?: ${rowsOf("please")})?$`,
  "iu",
);
/**
 * A capitalized word after another word, with the comma before it: "Hey Kabir, call me" becomes
 * "Hey, call me". The word after a full stop is not matched, as a letter has to come right before
 * the comma or space. Words in "day" are spared, so "See you Monday" stays unknown instead of
 * passing with Monday for a name.
 */
const NAMES = /(?<=\p{L}),? (?!\p{L}+day\b)\p{Lu}\p{Ll}+(?!\p{L})/gu;

/**
 * Cuts a text at whatever can't be part of a phrase, such as stops, digits and emoji, and wants
 * each piece to be a whole clause. Empty pieces pass, so "Are you free tonight?" is judged by its
 * words alone.
 */
const isKnown = (text: string) =>
  text.split(/[^\p{L}\p{M}'’ -]+/u).every((clause) => !clause.trim() || CLAUSE.test(clause.trim()));

/** For who asks for more than the phrasebook has. */
export const WHAT_IT_KNOWS =
  "This preview translates everyday phrases only, such as “Are you free tonight?”, “See you tomorrow” or “Thank you”.";

/** Says a text in another language if the phrasebook has all of it, else null: half of it is worse. */
export function translate(text: string, language: string): string | null {
  // Returned as it stands, without a new round of punctuation.
  if (language === "keep" || (language === "english" && isEnglish(text))) return text;
  const column = languages.indexOf(language);
  // The text is tried with its capitalized words first, because German phrases such as "guten Tag"
  // would lose their nouns with the names. Names are left out only for this check; the translation
  // starts from the full text and keeps them. A language without a column gives null as well.
  if (column < 0 || !(isKnown(text) || isKnown(text.replace(NAMES, "")))) return null;
  // Phrases are swapped where they stand, without reordering: "Are you free tonight?" becomes "tu
  // es libre ce soir?" in French before `punctuate` gets it. Opening marks go first, as the other
  // languages have none.
  return punctuate(
    text
      .replace(/[¿¡]/g, "")
      .replace(ANY_PHRASE, (phrase) => rowOfPhrase.get(phrase.toLowerCase())?.[column] ?? phrase),
  );
}
