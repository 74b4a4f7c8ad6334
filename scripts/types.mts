// Writes two types: the database's, from a freshly migrated one, and the values that each message takes, from the
// Portuguese texts. `--check` only compares.
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import {
  isArgumentElement,
  isPluralElement,
  isTagElement,
  type MessageFormatElement,
  parse,
} from '@formatjs/icu-messageformat-parser';
import pt from '@/catalogues/pt.json';
import { createInbox } from '../server/embedded/inbox';
import { openSupabase } from '../server/embedded/openSupabase';
import { loadSecrets } from '../server/embedded/secrets';
import { migrate } from '../server/installAreas';
import type { Sql } from '../server/kit/sql';
import { giveUp } from '../server/serve';

/** Whatever is not here reaches the app as a string. */
const TYPES: [RegExp, string][] = [
  [/^(smallint|integer|bigint|numeric|real|double precision)$/, 'number'],
  [/^boolean$/, 'boolean'],
  [/^(jsonb?|record|void)$/, 'unknown'],
];

type Field = { owner: string; name: string; type: string; optional: boolean };
type Column = Field & {
  view: boolean;
  nullable: boolean;
  checks: string[];
  labels: string[];
  insertable: boolean;
  updatable: boolean;
};
type Procedure = { name: string; type: string; many: boolean };
type Parameter = Field & { output: boolean };

const readColumns = (sql: Sql) => sql<Column>`
  select
    c.relname as owner, c.relkind in ('v', 'm') as view, attname as name, atttypid::regtype::text as type,
    not attnotnull as nullable, not attnotnull or atthasdef or attidentity <> '' as optional,
    array(
      select pg_get_constraintdef(oid) from pg_constraint
      where conrelid = c.oid and contype = 'c' and conkey = array[attnum] order by conname
    ) as checks,
    array(select quote_literal(enumlabel) from pg_enum where enumtypid = atttypid order by enumsortorder) as labels,
    has_column_privilege('authenticated', c.oid, attnum, 'insert') as insertable,
    has_column_privilege('authenticated', c.oid, attnum, 'update') as updatable
  from pg_class c join pg_attribute on attrelid = c.oid and attnum > 0 and not attisdropped
  where relnamespace = 'public'::regnamespace and relkind in ('r', 'v', 'm')
  order by c.relname, attnum`;

const readProcedures = (sql: Sql) => sql<Procedure>`
  select proname as name, prorettype::regtype::text as type, proretset as many
  from pg_proc
  where pronamespace = 'public'::regnamespace and has_function_privilege('authenticated', oid, 'execute')
  order by proname`;

const readParameters = (sql: Sql) => sql<Parameter>`
  select
    proname as owner, name, type::regtype::text, coalesce(mode in ('o', 't'), false) as output,
    n > pronargs - pronargdefaults and n <= pronargs as optional
  from pg_proc, unnest(proargnames, coalesce(proallargtypes, proargtypes::oid[]), proargmodes)
    with ordinality as parameter (name, type, mode, n)
  where pronamespace = 'public'::regnamespace
  order by proname, n`;

function typeOf(type: string): string {
  if (type.endsWith('[]')) return `${typeOf(type.slice(0, -2))}[]`;
  return TYPES.find(([pattern]) => pattern.test(type))?.[1] ?? 'string';
}

const orNull = (type: string) => (type === 'unknown' ? type : `${type} | null`);

/** An enum makes a union, and so does `check (status in ('a', 'b'))`. */
function columnType({ type, checks, labels, nullable }: Column): string {
  const list = checks.find((check) => /^CHECK \(\(\w+ = ANY \(ARRAY\[[^\]]+\]\)\)\)$/.test(check));
  const values = list?.match(/'[^']*'/g) ?? labels;
  const value = values.join(' | ') || typeOf(type);
  return nullable ? orNull(value) : value;
}

function block(members: string[]): string {
  if (members.length === 0) return 'Record<string, never>';
  return `{\n${members.map((member) => `${member};`.replace(/^/gm, '  ')).join('\n')}\n}`;
}

const key = ({ name, optional }: Field) => (optional ? `${name}?` : name);

/** A block for each table or view that has any of `columns`. */
function relations(columns: Column[], member: (column: Column) => string): string {
  const groups = [...Map.groupBy(columns, ({ owner }) => owner)];
  return block(groups.map(([owner, own]) => `${owner}: ${block(own.map(member))}`));
}

function procedure({ name, type, many }: Procedure, parameters: Parameter[]): string {
  const members = (output: boolean) =>
    parameters
      .filter((parameter) => parameter.owner === name && parameter.output === output)
      .map((parameter) => `${key(parameter)}: ${orNull(typeOf(parameter.type))}`);
  const one = members(true).length > 0 ? block(members(true)) : typeOf(type);
  return `${name}: ${block([`Args: ${block(members(false))}`, `Returns: ${many ? `${one}[]` : orNull(one)}`])}`;
}

async function describe(sql: Sql): Promise<string> {
  const [columns, parameters] = [await readColumns(sql), await readParameters(sql)];
  const read = (column: Column) => `${column.name}: ${columnType(column)}`;
  const insert = (column: Column) => `${key(column)}: ${columnType(column)}`;
  const update = (column: Column) => `${column.name}?: ${columnType(column)}`;
  const only = (test: (column: Column) => boolean) => columns.filter(test);
  const types = {
    Tables: relations(
      only((column) => !column.view),
      read,
    ),
    Inserts: relations(
      only((column) => column.insertable),
      insert,
    ),
    Updates: relations(
      only((column) => column.updatable),
      update,
    ),
    Views: relations(
      only((column) => column.view),
      read,
    ),
    Functions: block((await readProcedures(sql)).map((each) => procedure(each, parameters))),
  };
  return [
    '// Written by `npm run types` from the migrations: do not edit. database.ts narrows it.\n',
    ...Object.entries(types).map(([name, type]) => `export type ${name} = ${type};\n`),
  ].join('\n');
}

async function generate(): Promise<string> {
  const dataDir = mkdtempSync(path.join(tmpdir(), 'quorela-types-'));
  const secrets = await loadSecrets(dataDir);
  const supabase = await openSupabase({ dataDir, secrets, url: 'http://127.0.0.1', inbox: createInbox() });
  try {
    await migrate(supabase);
    return await supabase.transaction(({ sql }) => describe(sql));
  } finally {
    await supabase.close();
    rmSync(dataDir, { recursive: true });
  }
}

type Texts = { [segment: string]: string | string[] | Texts };

function valuesIn(elements: MessageFormatElement[]): string[] {
  return elements.flatMap((element) => {
    if (isTagElement(element)) return valuesIn(element.children);
    if (isPluralElement(element)) {
      return [element.value, ...Object.values(element.options).flatMap((option) => valuesIn(option.value))];
    }
    return isArgumentElement(element) ? [element.value] : [];
  });
}

/** A line for each message that takes values. */
function valuesByMessage(texts: Texts, prefix = ''): string[] {
  return Object.entries(texts).flatMap(([segment, entry]) => {
    if (Array.isArray(entry)) return [];
    if (typeof entry !== 'string') return valuesByMessage(entry, `${prefix}${segment}.`);
    const names = [...new Set(valuesIn(parse(entry)))].sort();
    return names.length > 0 ? [`'${prefix}${segment}': ${names.map((name) => `'${name}'`).join(' | ')}`] : [];
  });
}

const files = {
  'src/rules/records/schema.ts': await generate().catch(giveUp),
  'src/core/i18n/messageValues.ts': [
    '// Written by `npm run types` from pt.json: do not edit.\n',
    `/** The names of the values that a message takes, for each that takes any. */`,
    `export type MessageValueNames = ${block(valuesByMessage(pt))};\n`,
  ].join('\n'),
};

for (const [file, text] of Object.entries(files)) {
  if (!process.argv.includes('--check')) writeFileSync(file, text);
  else if (readFileSync(file, 'utf8') !== text) giveUp(`${file} is out of date: run \`npm run types\`.`);
}
