import { createRequire, Module } from 'node:module';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { RegisterClasses } from './RegisterClasses';

// The app is built by another compiler than the tests, and the two set fields in different orders when a class declares
// one without a value. The order is part of the file format, so a document would depend on who wrote it.

type CompileFile = (module: { _compile(code: string, file: string): void }, file: string) => void;
const loader = Module as unknown as {
  _extensions: Record<string, CompileFile | undefined>;
  _resolveFilename: (request: string, ...rest: unknown[]) => string;
};
const { _resolveFilename: resolveFilename } = loader;
const compileTypeScript = loader._extensions['.ts'];
const require = createRequire(import.meta.url);
const sources = join(import.meta.dirname, '../..');

afterAll(() => {
  loader._resolveFilename = resolveFilename;
  loader._extensions['.ts'] = compileTypeScript;
});

/** Loads a module of the engine as the phone runs it. */
function requireAsBuilt<T>(path: string): T {
  const { transformFileSync } = require('@babel/core') as typeof import('@babel/core');
  const options = {
    presets: [require.resolve('babel-preset-expo')],
    caller: { name: 'metro', platform: 'ios', engine: 'hermes' },
    babelrc: false,
    configFile: false,
  };
  loader._resolveFilename = (request, ...rest) =>
    request.startsWith('@/') ? `${join(sources, request.slice(2))}.ts` : resolveFilename(request, ...rest);
  loader._extensions['.ts'] = (module, file) => module._compile(transformFileSync(file, options)!.code!, file);
  return require(path) as T;
}

test('the app writes every class as the tests do', () => {
  const built = requireAsBuilt<typeof import('./RegisterClasses')>('./RegisterClasses.ts');
  const write = ({ classes }: typeof RegisterClasses) =>
    classes.map((dataClass) => JSON.stringify(new dataClass()).replace(/"id":"i[a-z0-9]+"/g, '"id":"*"'));
  expect(write(built.RegisterClasses)).toEqual(write(RegisterClasses));
});
