import { AsyncLocalStorage } from 'node:async_hooks';
import { IDBFactory } from 'fake-indexeddb';
import 'fake-indexeddb/auto';

interface TestWorker {
  isDead: boolean;
}

/** How the databases of the tests end a transaction with a reason. */
interface AbortableTransaction {
  _abort: (errorName: string) => void;
}

interface QueuedFactory {
  _databases: Map<string, object>;
  _connectionQueues: Map<string, unknown>;
}

/** Knows for which worker the code runs, also after it has waited for something. */
const runningWorker = new AsyncLocalStorage<TestWorker>();

/** For tests: object databases that outlive the worker, which can be ended without warning. */
export class LastingDatabases {
  private readonly factory = new IDBFactory();
  private readonly connections = new Set<IDBDatabase>();
  private readonly transactions = new Set<IDBTransaction>();
  private worker: TestWorker = { isDead: false };
  private isNextOpeningDoomed = false;
  private isNextWriteDoomed = false;

  constructor() {
    const open = this.factory.open.bind(this.factory);
    this.factory.open = (name, version) => {
      const worker = runningWorker.getStore() ?? this.worker;
      // What a dead worker still asks for is never answered.
      if (worker.isDead) return new IDBOpenDBRequest();
      if (this.isNextOpeningDoomed) {
        this.isNextOpeningDoomed = false;
        throw new Error('The database can not be opened.');
      }
      const request = open(name, version);
      request.addEventListener('upgradeneeded', () => this.watch(request.transaction));
      request.addEventListener('success', () => {
        if (worker.isDead) request.result.close();
        else this.watchConnection(request.result);
      });
      return request;
    };
    globalThis.indexedDB = this.factory;
  }

  private watchConnection(database: IDBDatabase): void {
    this.connections.add(database);
    const begin = database.transaction.bind(database);
    database.transaction = (...args) => {
      const transaction = begin(...args);
      if (transaction.mode === 'readwrite' && this.isNextWriteDoomed) {
        this.isNextWriteDoomed = false;
        queueMicrotask(() => (transaction as unknown as AbortableTransaction)._abort('QuotaExceededError'));
      }
      return this.watch(transaction) as IDBTransaction;
    };
  }

  private watch(transaction: IDBTransaction | null): IDBTransaction | null {
    if (!transaction) return null;
    this.transactions.add(transaction);
    const forget = () => this.transactions.delete(transaction);
    transaction.addEventListener('complete', forget);
    transaction.addEventListener('abort', forget);
    return transaction;
  }

  failNextOpening(): void {
    this.isNextOpeningDoomed = true;
  }

  failNextWrite(): void {
    this.isNextWriteDoomed = true;
  }

  get isWriting(): boolean {
    return [...this.transactions].some(({ mode }) => mode === 'readwrite');
  }

  /** What `killWorker` ends; code that runs outside belongs to the worker of its time. */
  runWorker<Result>(work: () => Result): Result {
    return runningWorker.run(this.worker, work);
  }

  /** Ends the worker as the browser does. */
  async killWorker(): Promise<void> {
    this.worker.isDead = true;
    this.isNextOpeningDoomed = false;
    this.isNextWriteDoomed = false;
    for (const transaction of this.transactions) {
      // One that has just failed by itself is no longer open.
      if (!transaction.error) transaction.abort();
    }
    for (const connection of this.connections) connection.close();
    this.transactions.clear();
    this.connections.clear();
    // The code of the dead worker runs on here until it next asks a database.
    await passTasks(30);
    this.forgetQueues();
    this.worker = { isDead: false };
  }

  /** What a dead worker has left in the queues must not hold up the next one. */
  private forgetQueues(): void {
    const { _databases, _connectionQueues } = this.factory as unknown as QueuedFactory;
    for (const database of _databases.values())
      Object.assign(database, { connections: [], transactions: [] });
    _connectionQueues.clear();
  }
}

/** Lets so many rounds of the event loop go by; a database answers one request a round. */
export async function passTasks(count: number): Promise<void> {
  for (let passed = 0; passed < count; passed++) await new Promise((resolve) => setImmediate(resolve));
}
