import type { HttpError } from './HttpError';

interface Step<Value, Result> {
  readonly onSuccess?: ((value: Value) => Result | Promise<Result>) | null;
  readonly onFailure?: (error: HttpError) => unknown;
}

/** Steps that run in the order in which they were added, each given what the one before gave. */
export class Interceptors<Value, Result> {
  private readonly steps: Step<Value, Result>[] = [];

  use(onSuccess?: Step<Value, Result>['onSuccess'], onFailure?: Step<Value, Result>['onFailure']) {
    this.steps.push({ onSuccess, onFailure });
  }

  run(start: Promise<Value>) {
    const end = this.steps.reduce<Promise<unknown>>(
      (chain, { onSuccess, onFailure }) => (chain as Promise<Value>).then(onSuccess, onFailure),
      start,
    );
    return end as Promise<Result>;
  }
}
