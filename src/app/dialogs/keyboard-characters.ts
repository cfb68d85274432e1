export const LETTERS = [...'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ'];

export const DIGITS = [...'0123456789'];

/** For those who have no keyboard at hand. */
export const KEYBOARD = [...LETTERS, ...DIGITS, ...'.,:;!?\'"`^~_-+*/\\|@#$%&=()[]{}<>'];
