export interface LayoutDocument {
  readonly lastUpdateTime: number;
}

export interface LiveCollection {
  /** Reports the documents whose fields each hold one of the given values, now and after every change. */
  watch(
    fields: Readonly<Record<string, readonly string[]>>,
    onResult: (documents: readonly LayoutDocument[]) => void,
  ): () => void;
}

interface DatabaseClient {
  collection(name: string): LiveCollection | undefined;
}

export interface DocumentDatabase {
  findClient(name: string): DatabaseClient | undefined;
  createClient(name: string, options: object): DatabaseClient;
}

/** The app ships without live collections: layouts can be fetched, but no change is ever reported. */
export const databaseWithoutCollections: DocumentDatabase = {
  findClient: () => undefined,
  createClient: () => ({ collection: () => undefined }),
};
