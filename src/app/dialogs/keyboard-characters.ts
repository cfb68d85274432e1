export const LETTERS = [...'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ'];

/** For those who have no keyboard at hand. */
export const KEYBOARD = [...LETTERS, ...'0123456789', ...'.,:;!?\'"`^~_-+*/\\|@#$%&=()[]{}<>'];
