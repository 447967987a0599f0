import { existsSync, readFileSync } from 'node:fs';
import { SourceMap, type SourceMapping } from 'node:module';

const PLACES_SHOWN = 6;

/** React Native and the bundler run through every stack, and are hardly ever the place to look at. */
const MACHINERY = /node_modules\/(react-native|metro|metro-runtime|scheduler|invariant|@redux-saga\/core)\//;

interface Place {
  readonly file: string;
  readonly caller: string;
  readonly line: number;
  readonly column: number;
}

/** What went wrong in the app, and where in its sources. */
export class Faults {
  private readonly found = new Set<string>();
  private readonly sources = new Map<string, { readonly lines: readonly string[]; map?: SourceMap }>();

  knowSource(file: string, code: string) {
    this.sources.set(file, { lines: code.split('\n') });
  }

  report(problem: unknown) {
    const isError = typeof problem === 'object' && problem !== null && 'stack' in problem;
    const { name, message, stack } = isError ? (problem as Error) : new Error(String(problem));
    const places = this.placesIn(stack).map(place => this.describe(place));
    const ours = places.filter(place => !MACHINERY.test(place));
    const shown = (ours.length > 0 ? ours : places).slice(0, PLACES_SHOWN);
    // Without a place in the app, it is the native side here that is at fault.
    this.found.add(shown.length > 0 ? [`${name}: ${message}`, ...shown].join('\n  in ') : `${stack}`);
  }

  /** Something that the system does without a word to the app. */
  note(message: string) {
    this.found.add(message);
  }

  /** Libraries look for names that only the other system has. A fault it is to call one. */
  reportIfCalled(name: string, owner: string) {
    const [place] = this.placesIn(new Error().stack);
    const line = place && this.sources.get(place.file)?.lines[place.line];
    if (line?.startsWith(`${name}(`, place?.column))
      this.report(new TypeError(`${owner}.${name} does not exist`));
  }

  /** What has been reported since the last time. */
  take() {
    const found = [...this.found];
    this.found.clear();
    return found;
  }

  private placesIn(stack = ''): Place[] {
    return Array.from(stack.matchAll(/^ +at (?:(.+) \()?(.+?):(\d+):(\d+)\)?$/gm))
      .map(([, caller = '', file = '', line, column]) => {
        return { caller, file, line: Number(line) - 1, column: Number(column) - 1 };
      })
      .filter(({ file }) => this.sources.has(file));
  }

  private describe({ file, caller, line, column }: Place) {
    const source = this.sources.get(file);
    if (source && !source.map && existsSync(`${file}.map`))
      source.map = new SourceMap(JSON.parse(readFileSync(`${file}.map`, 'utf8')));
    const { originalSource, originalLine = 0 }: Partial<SourceMapping> =
      source?.map?.findEntry(line, column) ?? {};
    return originalSource
      ? `${caller} (${originalSource.replace(/^\//, '')}:${originalLine + 1})`
      : `${caller} (${file}:${line + 1})`;
  }
}
