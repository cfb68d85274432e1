import { glue_queue_notification } from '../host-imports';
import { writeText } from './wire';

const nameText: usize = memory.data(32, 8);

/** Tells the page something without waiting for it. It goes along with the next call. */
export function notify(name: string, subject: i32, other: i32, x: i32, y: i32): void {
  writeText(nameText, name, 32);
  glue_queue_notification(nameText, subject, other, x, y);
}
