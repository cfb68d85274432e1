/*
 * Builds one object of short, general labels for buttons and states, starting from the entries of
 * unshownTexts.common.
 */
import { unshownTexts } from './unshown-texts';

/**
 * The spread comes first, so an entry written below replaces one of the same key from
 * unshownTexts.common; moving the spread to the end would reverse that.
 */
export const common = {
  ...unshownTexts.common,
  confirm: 'Confirm',
  cancel: 'Cancel',
  close: 'Close',
  back: 'Back',
  yes: 'Yes',
  no: 'No',
  delete: 'Delete',
  edit: 'Edit',
  done: 'Done',
  resetToDefaults: 'Reset to Defaults',
  later: 'Later',
  checking: 'Checking...',
  none: 'None',
};
