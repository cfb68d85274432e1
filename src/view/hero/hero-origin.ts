/** Who the hero was at the start, in the abbreviations of the game's score lines. What isn't known is empty. */
export interface HeroOrigin {
  role: string;
  race: string;
  gender: string;
}

const GREETING_TO_NEW_HERO = /, welcome to [^!]+! you are an? (?:lawful|neutral|chaotic) (.+)\.$/i;
const GREETING_TO_KNOWN_HERO = /, the (?:lawful |neutral |chaotic )?(.+), welcome back to /i;

/** Null for other messages. It takes a text without runs of white space. */
export function readHeroGreeting(message: string): HeroOrigin | null {
  const newHero = GREETING_TO_NEW_HERO.exec(message)?.[1];
  const description = newHero ?? GREETING_TO_KNOWN_HERO.exec(message)?.[1];
  const [, gender, race, role] = /^(?:(female|male) )?(\S+) (.+)$/i.exec(description ?? '') ?? [];
  if (!role) return null;
  return {
    role: abbreviate(role),
    race: /^elven$/i.test(race) ? 'Elf' : abbreviate(race),
    gender: gender ? abbreviate(gender) : findGenderOfRole(role),
  };
}

function abbreviate(word: string): string {
  return word.charAt(0).toUpperCase() + word.slice(1, 3).toLowerCase();
}

/** The game doesn't tell what the role says already. */
function findGenderOfRole(role: string): string {
  if (/^(?:cavewoman|priestess|valkyrie)$/i.test(role)) return 'Fem';
  return /^(?:caveman|priest|yeoman)$/i.test(role) ? 'Mal' : '';
}
