/*
 * Finds out what native modules Expo's libraries offer on one system by matching patterns in their
 * Kotlin or Swift, without compiling it. Each library's configuration names the module classes,
 * and its sources are joined into one text. A `PackageReader` first collects the records and
 * enumerations declared there, then reads each module's definition into methods, values and
 * classes, with a kind for each parameter. Whatever fails in one library is passed to
 * `leaveUnchecked`, and the others are still read.
 */
import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { anything, type Kind, listOf, nullable, number, oneOf, record, recordOf, text, truth } from './kinds';
import { bracketed, splitList, withoutComments } from './swiftAndKotlin';
import type { Library, Method, NativeClass, NativeModule, System } from './types';
import { leaveUnchecked } from './unchecked';

/**
 * `config` holds the keys under which a library's configuration lists its module classes. For iOS
 * both are read and their lists joined.
 */
const SOURCES = {
  android: { folder: 'android/src/main', ending: '.kt', config: ['android'] },
  ios: { folder: 'ios', ending: '.swift', config: ['apple', 'ios'] },
} as const;

/** One declaration in a module's definition: `AsyncFunction("play") { url: String -> … }`. */
interface Declaration {
  readonly word: string;
  readonly args: string;
  readonly body?: string;
}

function declarationsIn(definition: string): Declaration[] {
  // The loop moves `lastIndex` past the arguments and body of each match. Functions inside a
  // `Class` body are therefore not found here, but when `readClass` reads that body.
  const next =
    /\b(AsyncFunction|Function|Constant|Property|Constructor|Class|View)\b\s*(?:<[^({]*>)?\s*(?=[({])/g;
  const found: Declaration[] = [];
  for (let match = next.exec(definition); match; match = next.exec(definition)) {
    let args = '';
    if (definition[next.lastIndex] === '(') {
      args = bracketed(definition, next.lastIndex);
      // `bracketed` gives the text between the brackets, so 2 is added for the pair: `("play")`
      // has 6 characters inside and takes up 8.
      next.lastIndex += args.length + 2;
    }
    // A body counts only if its brace follows directly or after `Coroutine`. The gap may be an
    // empty string, which is why it is compared with undefined and not tested for truth.
    const [gap] = /^\s*(Coroutine\s*)?(?={)/.exec(definition.slice(next.lastIndex)) ?? [];
    const body = gap === undefined ? undefined : bracketed(definition, next.lastIndex + gap.length);
    if (body !== undefined) next.lastIndex += (gap?.length ?? 0) + body.length + 2;
    found.push({ word: match[1] ?? '', args, body });
  }
  return found;
}

/** The parameters of a lambda: `(url: URL, view) -> Bool in` or `url: URI, view ->`. */
function lambdaParams(body: string, system: System): string {
  // In Kotlin the parameters end at the first arrow. If a brace or an equals sign comes before it,
  // the arrow belongs to the code inside and there are no parameters.
  if (system === 'android') {
    const [, params = ''] = /^\s*([^{}=]*?)->/.exec(body) ?? [];
    return params;
  }
  // Skips a capture list such as `[weak self]`, which stands before the parameters in Swift.
  const start = /^\s*(\[[^\]]*\]\s*)?/.exec(body)?.[0].length ?? 0;
  if (body[start] !== '(') return /^([\w\s,]*?)(->[^{}\n]*)?\s+in\b/.exec(body.slice(start))?.[1] ?? '';
  const params = bracketed(body, start);
  // A body may also begin with a bracketed expression. It is a list of parameters only if `in`
  // follows, perhaps after `async`, `throws` or a return type.
  const isHeader = /^\s*(async\s*)?(throws\s*)?(->[^{}\n]*)?\s*in\b/.test(
    body.slice(start + params.length + 2),
  );
  return isHeader ? params : '';
}

/** Kotlin's `SOFT("soft"), HARD("rigid");` or Swift's `case soft, hard = "rigid"`. */
function readEnumeration(declaration: string): Kind {
  const start = declaration.indexOf('{');
  // Swift's enumerations over `Int` are passed as numbers, so the names of their cases don't
  // matter.
  if (/: Int\b/.test(declaration.slice(0, start))) return number;
  const body = bracketed(declaration, start);
  // Kotlin has no `case` lines, so an empty list here means Kotlin, whose members stand before the
  // first semicolon.
  const cases = Array.from(body.matchAll(/^\s*case ([^\n:.]+)$/gm), ([, names = '']) => names);
  const members = (cases.length > 0 ? cases.join() : (body.split(';')[0] ?? '')).matchAll(
    /\b([A-Za-z]\w*)(?:\((.*?)\)|\s*=\s*("[^"]*"))?/g,
  );
  // Kotlin's value fills in where Swift's is absent: `SOFT("soft")` gives "soft", `hard = "rigid"`
  // gives "rigid", and a bare `soft` gives its own name.
  return oneOf(
    Array.from(members, ([, name, kotlinValue, swiftValue = kotlinValue]) =>
      swiftValue ? JSON.parse(swiftValue) : name,
    ),
  );
}

class PackageReader {
  private readonly declaredKinds = new Map<string, Kind>();

  constructor(
    private readonly code: string,
    private readonly system: System,
  ) {
    // Cuts the code before each type's keyword and keeps the keyword with its piece. The
    // lookbehind stops `enum class` from being cut a second time before `class`.
    for (const declaration of code.split(/(?<!enum )(?=\b(?:enum class|enum|class|struct) [A-Z])/)) {
      const [, word, name = ''] = /^(enum|class|struct)(?: class)? (\w+)/.exec(declaration) ?? [];
      if (/@Field\b/.test(declaration)) this.declaredKinds.set(name, this.readRecord(declaration));
      else if (word === 'enum' && /^[^{]*\b(Enumerable|String)\b/.test(declaration))
        this.declaredKinds.set(name, readEnumeration(declaration));
    }
  }

  readModule(className: string): readonly [string, NativeModule] {
    const { code } = this;
    // Starting at the class makes the first `definition()` found its own, though all the package's
    // files are in one text. `func?` matches Kotlin's `fun` as well as Swift's `func`.
    const source = code.slice(code.search(new RegExp(`\\bclass ${className}\\b`)));
    const start = /\bfunc? definition\(\)[^{]*/.exec(source);
    if (!code.includes(`class ${className}`) || !start) throw new Error(`${className} has no definition`);
    const definition = bracketed(source, start.index + start[0].length);
    return [this.nameOf(definition) ?? className, this.readMembers(definition)];
  }

  /**
   * A name in quotes is taken as it is. Otherwise it is a constant: `Name(Names.PLAYER)` looks
   * through the package for `PLAYER = "…"`. With neither, the caller falls back on the class name.
   */
  private nameOf(definition: string) {
    const [, given = ''] = /\bName\(([^)]*)\)/.exec(definition) ?? [];
    if (!given || given.startsWith('"')) return given.slice(1, -1) || undefined;
    return new RegExp(`\\b${given.split('.').at(-1)}\\b[^=\\n]*=\\s*"([^"]+)"`).exec(this.code)?.[1];
  }

  private readMembers(definition: string): NativeModule {
    const methods: Record<string, Method> = {};
    const values = new Set<string>();
    const classes: Record<string, NativeClass> = {};
    for (const declaration of declarationsIn(definition)) {
      const { word, args, body = '' } = declaration;
      const name = /^\s*"([^"]+)"/.exec(args)?.[1] ?? '';
      // Without a name in quotes, the first word serves: `Class(AudioPlayer::class)` becomes
      // "AudioPlayer".
      if (word === 'Class') classes[name || (/\w+/.exec(args)?.[0] ?? '')] = this.readClass(body);
      else if (word === 'Constant' || word === 'Property') values.add(name);
      else if (word.endsWith('Function'))
        methods[name] = { params: this.paramsOf(declaration), isAsync: word.includes('Async') };
    }
    // "Constants" are computed at run time, and their names with them.
    const isOpen = /\bConstants\b/.test(definition);
    // With such a block present, each name counts as offered, since the text can't tell which ones
    // exist.
    return { methods, values: isOpen ? { has: () => true } : values, classes };
  }

  private readClass(body: string): NativeClass {
    const { methods, values } = this.readMembers(body);
    const construct = declarationsIn(body).find(({ word }) => word === 'Constructor');
    // The first parameter is the object itself.
    const ofObject = Object.entries(methods).map(
      ([name, method]) => [name, { ...method, params: method.params.slice(1) }] as const,
    );
    // The constructor's parameters stay whole, because there is no object yet to come first.
    return {
      methods: Object.fromEntries(ofObject),
      values,
      params: construct ? this.paramsOf(construct) : [],
    };
  }

  private paramsOf({ args, body }: Declaration) {
    const list = body === undefined ? this.paramsOfFunction(args) : lambdaParams(body, this.system);
    return splitList(list).flatMap(param => {
      // Drops an annotation and Swift's outer label, so `_ url: String` is named `url` and has the
      // type `String`.
      const [, name = param, type = ''] =
        /^(?:@\w+\s+)?(?:\w+\s+)?(\w+)\s*(?::\s*([\s\S]+))?$/.exec(param) ?? [];
      // Kotlin's `Promise` is left out, as the native side supplies it and the app passes no such
      // argument.
      return type === 'Promise' ? [] : [{ name, kind: this.kindOf(type), isOptional: type.endsWith('?') }];
    });
  }

  /** Of a function that a declaration only names: `Function("digest", self.digest)`. */
  private paramsOfFunction(args: string) {
    // Takes the last word of the arguments, here `digest`. If no such function exists, the error
    // leaves the whole library unchecked, not just this method.
    const [, name = args] = /(\w+)(?:\(\))?\s*$/.exec(args) ?? [];
    const start = new RegExp(`\\bfunc? ${name}\\s*(?=\\()`).exec(this.code);
    if (!start) throw new Error(`The function ${name} is not there`);
    return bracketed(this.code, start.index + start[0].length);
  }

  /**
   * Peels the type from the outside in: `[String]?` is nullable, then a list, then text.
   */
  private kindOf(type: string): Kind {
    if (type.endsWith('?')) return nullable(this.kindOf(type.slice(0, -1)));
    if (type === 'String') return text;
    if (/^Bool(ean)?$/.test(type)) return truth;
    if (/^(U?Int|Long|Int\d\d|Double|Float|CGFloat)$/.test(type)) return number;
    // This has to come before the test for lists, whose square brackets would also match a
    // dictionary such as `[String: Any]`.
    if (/^(\[\w+: ?.*\]|Map<.*|Readable(Map|Arguments)|Bundle)$/.test(type)) return record;
    const [, element] = /^(?:List<(.+)>|\[(.+)\])$/.exec(type) ?? [];
    if (element) return listOf(this.kindOf(element));
    // The look-up waits until a value is checked, because a record may refer to a type that is
    // declared further down or to itself.
    return value => this.declaredKinds.get(type)?.(value);
  }

  private readRecord(declaration: string): Kind {
    const field = /^(?:\(([^)]*)\))?\s*(?:@\w+\s+)*(?:\w+\s+)*?(?:val|var)\s+(\w+)\s*(?::\s*([^=\n]+))?/;
    const fields = declaration
      .split(/@Field\b/)
      .slice(1)
      .map(text => {
        // A name in quotes in the field's options wins over the property's own name.
        const [, options = '', name = '', rest = ''] = field.exec(text) ?? [];
        // In a Kotlin constructor the next parameter can follow on the same line, so only the part
        // before the first comma is the type. A field that declares none accepts anything.
        const [type = ''] = splitList(rest);
        return [/"(\w+)"/.exec(options)?.[1] ?? name, type ? this.kindOf(type) : anything] as const;
      });
    return recordOf(Object.fromEntries(fields));
  }
}

async function readSources(path: string, system: System) {
  const { folder, ending } = SOURCES[system];
  const files = await readdir(join(path, folder), { recursive: true });
  // Sources under a `Test` or `Tests` folder are skipped, so that classes declared there don't mix
  // with the library's.
  const sources = files.filter(file => file.endsWith(ending) && !/(^|\/)Tests?\//.test(file));
  const texts = await Promise.all(sources.map(file => readFile(join(path, folder, file), 'utf8')));
  return withoutComments(texts.join('\n'));
}

async function readLibrary({ path }: Library, system: System) {
  const config = JSON.parse(await readFile(join(path, 'expo-module.config.json'), 'utf8'));
  const classNames: string[] = SOURCES[system].config.flatMap(key => config[key]?.modules ?? []);
  // Returns before the sources are read, since a library without modules for this system may not
  // have the folder either.
  if (classNames.length === 0) return [];
  const reader = new PackageReader(await readSources(path, system), system);
  // The configuration may give a full name with its package, of which only the part after the last
  // dot appears in the class declaration.
  return classNames.map(className => reader.readModule(className.split('.').at(-1) ?? className));
}

/** The modules of Expo's libraries, by what their Kotlin or Swift declares. */
export async function readExpoModules(libraries: readonly Library[], system: System) {
  // Each library catches its own failure; otherwise `Promise.all` would reject for all of them at
  // the first one.
  const offers = libraries.map(library =>
    readLibrary(library, system).catch(problem => leaveUnchecked(library, problem)),
  );
  return new Map((await Promise.all(offers)).flat());
}
