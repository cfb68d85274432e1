/** The error numbers that the game expects from a failed file operation. */
const FILE_ERRORS = {
  ENOENT: 2,
  EBADF: 9,
  EEXIST: 17,
  ENOTDIR: 20,
  EISDIR: 21,
  EINVAL: 22,
} as const;

/**
 * Derived from the table, so a code added there also needs a description below before this
 * compiles.
 */
export type FileErrorCode = keyof typeof FILE_ERRORS;

const DESCRIPTIONS: Record<FileErrorCode, string> = {
  ENOENT: 'No such file or directory',
  EBADF: 'Bad file descriptor',
  EEXIST: 'File exists',
  ENOTDIR: 'Not a directory',
  EISDIR: 'Is a directory',
  EINVAL: 'Invalid argument',
};

export class FileError extends Error {
  override readonly name = 'FileError';
  readonly errno: number;

  constructor(
    readonly code: FileErrorCode,
    subject: string,
  ) {
    // For ENOENT and "save/x" the message is "No such file or directory: save/x" and errno is 2.
    super(`${DESCRIPTIONS[code]}: ${subject}`);
    this.errno = FILE_ERRORS[code];
  }
}
