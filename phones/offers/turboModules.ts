/*
 * Turns the codegen specifications of libraries into the parameter checks that judge runs on
 * calls. For each library, readLibrary finds the folders in its package.json, has codegen parse
 * them, and passes the schemas that suit the system to toOffer, which builds a kind for each
 * parameter through kindOf. A library that fails at any of this is handed to leaveUnchecked, so
 * the others are still read.
 */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type {
  NativeModuleSchema,
  NativeModuleTypeAnnotation,
  Nullable,
  SchemaType,
  UnsafeAnyTypeAnnotation,
} from '@react-native/codegen/lib/CodegenSchema';
import {
  anything,
  callback,
  type Kind,
  listOf,
  nullable,
  number,
  oneOf,
  record,
  recordOf,
  text,
  truth,
} from './kinds';
import type { Library, NativeModule, System } from './types';
import { leaveUnchecked } from './unchecked';

// The same reader as in a phone's build, which fails for a specification that it does not understand.
const { combineSchemasInFileList: readSpecifications } = createRequire(import.meta.url)(
  '@react-native/codegen/lib/cli/combine/combine-js-to-schema',
) as { combineSchemasInFileList(folders: readonly string[], system: System): SchemaType };

/** The specifications of modules in C++, which both systems have, exclude both. */
const isFor = (system: System, excluded: readonly string[] = []) =>
  excluded.length === 2 || !excluded.includes(system === 'ios' ? 'iOS' : system);

type AnyType = Nullable<NativeModuleTypeAnnotation> | UnsafeAnyTypeAnnotation;

/**
 * Works through nested types by calling itself, and gives one function that checks a whole
 * argument.
 */
function kindOf(type: AnyType, schema: NativeModuleSchema): Kind {
  switch (type.type) {
    case 'NullableTypeAnnotation':
      return nullable(kindOf(type.typeAnnotation, schema));
    case 'StringTypeAnnotation':
      return text;
    case 'BooleanTypeAnnotation':
      return truth;
    case 'NumberTypeAnnotation':
    case 'DoubleTypeAnnotation':
    case 'FloatTypeAnnotation':
    case 'Int32TypeAnnotation':
      return number;
    case 'FunctionTypeAnnotation':
      return callback;
    case 'GenericObjectTypeAnnotation':
      return record;
    case 'ArrayTypeAnnotation':
      return listOf(kindOf(type.elementType, schema));
    case 'TypeAliasTypeAnnotation': {
      const alias = schema.aliasMap[type.name];
      // The alias is resolved only when a value is checked. A type that contains itself, such as a
      // tree's node, would otherwise make kindOf call itself without end.
      return alias ? value => kindOf(alias, schema)(value) : anything;
    }
    case 'ObjectTypeAnnotation': {
      const fields = type.properties.map(({ name, optional, typeAnnotation }) => {
        const kind = kindOf(typeAnnotation, schema);
        // recordOf already lets undefined through, so for an optional field this adds null.
        return [name, optional ? nullable(kind) : kind] as const;
      });
      return recordOf(Object.fromEntries(fields));
    }
    case 'UnionTypeAnnotation': {
      // A union of literals becomes a choice among their values. One member without a value makes
      // the whole union accept anything.
      const values = type.types.map(member => ('value' in member ? member.value : undefined));
      return values.includes(undefined) ? anything : oneOf(values);
    }
    default:
      return anything;
  }
}

function toOffer(schema: NativeModuleSchema): NativeModule {
  const methods = schema.spec.methods.map(({ name, typeAnnotation }) => {
    // A method that may be absent has its function type inside a nullable one, and the parameters
    // are on the inner type.
    const type =
      typeAnnotation.type === 'NullableTypeAnnotation' ? typeAnnotation.typeAnnotation : typeAnnotation;
    // An optional parameter may be null or undefined but still has to be passed: for (a, b?) judge
    // refuses one argument and takes (a, undefined).
    const params = type.params.map(param => ({
      name: param.name,
      kind: param.optional
        ? nullable(kindOf(param.typeAnnotation, schema))
        : kindOf(param.typeAnnotation, schema),
      isOptional: false,
    }));
    return [name, { params, isAsync: type.returnTypeAnnotation.type === 'PromiseTypeAnnotation' }] as const;
  });
  return { methods: Object.fromEntries(methods), values: new Set() };
}

async function readLibrary({ path }: Library, system: System) {
  const { codegenConfig } = JSON.parse(await readFile(join(path, 'package.json'), 'utf8'));
  // Accepts a "libraries" list, a single configuration, a list of them, or none, which gives an
  // empty list.
  const configs: { jsSrcsDir: string }[] = codegenConfig?.libraries ?? [codegenConfig ?? []].flat();
  const folders = configs.map(({ jsSrcsDir }) => join(path, jsSrcsDir));
  const schemas = Object.values(readSpecifications(folders, system).modules);
  // Sends the library to leaveUnchecked. Schemas that are all for components or for the other
  // system do not count as missing and give an empty result.
  if (schemas.length === 0) throw new Error('it has no specification');
  return schemas.flatMap(schema =>
    schema.type === 'NativeModule' && isFor(system, schema.excludedPlatforms)
      ? [[schema.moduleName, toOffer(schema)] as const]
      : [],
  );
}

/** React Native's own modules and those of its libraries, by the specifications that their native code is built from. */
export async function readTurboModules(libraries: readonly Library[], system: System) {
  // Each promise has its own catch, because Promise.all would reject as a whole at the first
  // failure.
  const offers = libraries.map(library =>
    readLibrary(library, system).catch(problem => leaveUnchecked(library, problem)),
  );
  // If two libraries name the same module, the later one wins.
  return new Map((await Promise.all(offers)).flat());
}
