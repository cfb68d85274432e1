import { cleanText, parseIntegerField } from '../stored-values';
import { buildTopScoreEntry, type TopScoreEntry, type TopScoreSource } from './top-score-entry';

/** One of the game's score files, as found in a database. */
export interface TopScoreFileText {
  dbName: string;
  /** The file's path. */
  key: string;
  filename: 'xlogfile' | 'record';
  text: string;
}

type RawFields = Record<string, string>;

export function parseXlogfileText(file: TopScoreFileText): TopScoreEntry[] {
  return parseLines(file, 'xlogfile', (line) => {
    const fields = parseKeyValueLine(line);
    return parseIntegerField(fields.points) === null ? null : fields;
  });
}

export function parseRecordText(file: TopScoreFileText): TopScoreEntry[] {
  return parseLines(file, 'record', (line) => {
    const fields = RECORD_LINE.exec(line)?.groups;
    return fields && Number(fields.points) > 0 ? { ...fields } : null;
  });
}

/**
 * Points, place and health; two dates; who it was; the name up to the first comma, then the end, to which SLASH'EM adds
 * what the hero has done without.
 */
const RECORD_LINE = new RegExp(
  [
    String.raw`^(?<version>\d+\.\d+\.\d+)`,
    ...['points', 'deathdnum', 'deathlev', 'maxlvl', 'hp', 'maxhp', 'deaths'].map(integerGroup),
    String.raw`(?<deathdate>\d+)\s+(?<birthdate>\d+)`,
    integerGroup('uid'),
    String.raw`(?<role>\S+)\s+(?<race>\S+)\s+(?<gender>\S+)\s+(?<align>\S+)`,
    String.raw`(?<name>[^,]*),(?<death>.*?)(?: Conduct=\d+)?$`,
  ].join(String.raw`\s+`),
);

function integerGroup(name: string): string {
  return String.raw`(?<${name}>-?\d+)`;
}

/** Blank lines count, and so do those that `parseFields` can't read. */
function parseLines(
  { dbName, key, text }: TopScoreFileText,
  source: TopScoreSource,
  parseFields: (line: string) => RawFields | null,
): TopScoreEntry[] {
  return text.split(/\r?\n/).flatMap((untrimmed, index) => {
    const line = untrimmed.trim();
    const fields = line && parseFields(line);
    if (!fields) return [];
    const origin = { source, sourceDbName: dbName, sourcePath: key, sourceLine: index + 1 };
    return [buildTopScoreEntry(fields, line, origin)];
  });
}

function parseKeyValueLine(line: string): RawFields {
  const fields = line.split('\t').map((field): [string, string] => {
    const end = field.indexOf('=');
    return [cleanText(field.slice(0, Math.max(0, end))), cleanText(field.slice(end + 1))];
  });
  return Object.fromEntries(fields.filter(([key]) => key !== ''));
}

export function formatKeyValueLine(fields: RawFields): string {
  return Object.entries(fields)
    .map(([key, value]) => `${key}=${value}`)
    .join('\t');
}
