export interface StoredFile {
  readonly name: string;
  /** Milliseconds since the epoch. */
  readonly modifiedAt: number;
}

/** The app's own documents. Paths are relative to that folder, such as "notes/a.txt", and cannot leave it. */
export interface Files {
  exists(path: string): Promise<boolean>;
  read(path: string): Promise<Uint8Array>;
  /** Replaces the file, and creates the folders that it lacks. */
  write(path: string, bytes: Uint8Array<ArrayBuffer>): Promise<void>;
  /** A file that is not there is no failure. */
  remove(path: string): Promise<void>;
  makeFolder(path: string): Promise<void>;
  /** The files of a folder; none when there is no such folder. */
  list(folder: string): Promise<readonly StoredFile[]>;
  /** Only Android 9 and older have a storage permission that can be refused. */
  mayWrite(): Promise<boolean>;
  askToWrite(rationale: PermissionRationale): Promise<boolean>;
}

export interface PermissionRationale {
  readonly title: string;
  readonly message: string;
  readonly buttonPositive: string;
  readonly buttonNegative: string;
}
