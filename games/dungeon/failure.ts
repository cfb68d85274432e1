import { sys_print } from './host-imports';
import { writeText } from './port/wire';

const line: usize = memory.data(512, 8);

/** Called where the game finds itself in an impossible state: the page reports the trap that follows. */
export function fail(message: string | null, file: string | null, row: u32, column: u32): void {
  const reason = message == null ? 'failure' : message;
  const place = file == null ? '' : file;
  writeText(line, `${reason} at ${place}:${row}:${column}`, 512);
  sys_print(line);
  unreachable();
}
