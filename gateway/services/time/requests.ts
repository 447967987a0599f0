import { findPersonByQin, findStore } from '../../company';
import { Refusal, type SignedRequest } from '../../desk';

/** The associate whom a request names: the one who signed in, or anyone for support staff who impersonate. */
export function associateNamed({ person, impersonating }: SignedRequest, qin: string | undefined) {
  if (!qin) throw new Refusal(400, 'The associate number is missing');
  if (qin !== person.qin && !impersonating) throw new Refusal(403, 'That is another associate');
  const associate = findPersonByQin(qin);
  if (!associate) throw new Refusal(404, 'No such associate');
  return associate;
}

export function storeNamed(number: string | number) {
  const store = findStore(number);
  if (!store) throw new Refusal(404, 'No such store');
  return store;
}

/** The fields of a body or a query. Each reader refuses the request when its field is not what it should be. */
export function fieldsIn(record: unknown) {
  const fields = (record ?? {}) as Readonly<Record<string, unknown>>;

  function read<Value>(name: string, isRight: (value: unknown) => boolean) {
    if (!isRight(fields[name])) throw new Refusal(400, `${name} is missing or malformed`);
    return fields[name] as Value;
  }

  return {
    text: (name: string, form = /./) =>
      read<string>(name, value => typeof value === 'string' && form.test(value)),
    number: (name: string) => read<number>(name, Number.isFinite),
    flag: (name: string) =>
      read<boolean | undefined>(name, value => typeof (value ?? false) === 'boolean') ?? false,
    list: (name: string) => read<readonly unknown[]>(name, Array.isArray),
    record: (name: string) => read<object>(name, value => !!value && typeof value === 'object'),
    instant: (name: string) =>
      Date.parse(read(name, value => typeof value === 'string' && !Number.isNaN(Date.parse(value)))),
  };
}
