import { AsyncLocalStorage } from 'node:async_hooks';
import { IDBFactory } from 'fake-indexeddb';
import 'fake-indexeddb/auto';

interface TestWorker {
  isDead: boolean;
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
    database.transaction = (...args) => this.watch(begin(...args)) as IDBTransaction;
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
    for (const transaction of this.transactions) transaction.abort();
    for (const connection of this.connections) connection.close();
    this.transactions.clear();
    this.connections.clear();
    // The code of the dead worker runs on here until it next asks a database.
    await passTasks(30);
    this.worker = { isDead: false };
  }
}

/** Lets so many rounds of the event loop go by; a database answers one request a round. */
export async function passTasks(count: number): Promise<void> {
  for (let passed = 0; passed < count; passed++) await new Promise((resolve) => setImmediate(resolve));
}
