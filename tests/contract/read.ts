/*
 * Turns the answer types of the contract into a table of plain forms and keeps it as JSON, so that
 * answers can be checked at run time. The compiler's type checker resolves the types, `formOf`
 * gives each a place in the list, and `describe` says what it is, calling `formOf` for its parts.
 * The default function does this work again when a source is as new as the table or newer.
 */
import { existsSync, mkdirSync, readdirSync, statSync, writeFileSync } from 'node:fs'
import ts from 'typescript'

/** What an answer may hold: one of these forms. A form is named by its place in the list of all. */
export type Form =
  | 'any'
  | 'string'
  | 'number'
  | 'boolean'
  | 'null'
  | { is: unknown }
  | { oneOf: number[] }
  | { rows: number }
  | { each: number }
  | { fields: Record<string, { form: number; optional?: true; beyond?: true }> }

export interface Contract {
  forms: Form[]
  /** The form of each path's data. */
  paths: Record<string, number>
}

export const file = '.cache/contract.json'

/** Reads the types of all answers, once for a whole run of the tests. */
function readContract(): Contract {
  const { config } = ts.readConfigFile('tsconfig.json', (path) => ts.sys.readFile(path)) as { config: object }
  const { options } = ts.parseJsonConfigFileContent(config, ts.sys, '.')
  const entry = 'contract/index.ts'
  const program = ts.createProgram([entry], {
    ...options,
    incremental: false,
    tsBuildInfoFile: undefined,
    types: [],
  })
  const types = program.getTypeChecker()

  const forms: Form[] = []
  const known = new Map<ts.Type, number>()
  function formOf(type: ts.Type): number {
    const earlier = known.get(type)
    if (earlier !== undefined) return earlier
    // The place is taken and noted before the type is described, so a type that contains itself
    // ends here. With a comment at place 4 whose replies are comments, the list of replies gets
    // place 5 and says rows: 4.
    const place = forms.push('any') - 1
    known.set(type, place)
    forms[place] = describe(type)
    return place
  }
  function describe(type: ts.Type): Form {
    const is = (flags: ts.TypeFlags) => !!(type.flags & flags)
    if (type.isUnion()) return { oneOf: type.types.map(formOf) }
    // Literals come before the wider kinds below, whose flags include them; otherwise 'a' would
    // pass as any string.
    if (type.isStringLiteral() || type.isNumberLiteral()) return { is: type.value }
    if (is(ts.TypeFlags.BooleanLiteral)) return { is: types.typeToString(type) === 'true' }
    if (is(ts.TypeFlags.StringLike)) return 'string'
    if (is(ts.TypeFlags.NumberLike)) return 'number'
    if (is(ts.TypeFlags.Null | ts.TypeFlags.Undefined | ts.TypeFlags.Void)) return 'null'
    if (types.isArrayType(type) || types.isTupleType(type))
      return { rows: formOf(types.getIndexTypeOfType(type, ts.IndexKind.Number)!) }
    // A type with a string index is described by that alone; properties it names besides are not
    // listed.
    const each = types.getIndexTypeOfType(type, ts.IndexKind.String)
    if (each) return { each: formOf(each) }
    const fields = types.getPropertiesOfType(type).map((field) => [
      field.name,
      {
        form: formOf(types.getTypeOfSymbol(field)),
        optional: !!(field.flags & ts.SymbolFlags.Optional) || undefined,
        beyond: field.getJsDocTags(types).some(({ name }) => name === 'beyond') || undefined,
      },
    ])
    // An object type without properties tells nothing to check, so it becomes 'any'.
    return is(ts.TypeFlags.Object | ts.TypeFlags.Intersection) && fields.length
      ? { fields: Object.fromEntries(fields) }
      : 'any'
  }

  const api = types
    .getExportsOfModule(types.getSymbolAtLocation(program.getSourceFile(entry)!)!)
    .find(({ name }) => name === 'Api')!
  const paths = types.getPropertiesOfType(types.getDeclaredTypeOfSymbol(api)).map((path) => {
    const data = types.getPropertyOfType(types.getTypeOfSymbol(path), 'data')!
    return [path.name, formOf(types.getTypeOfSymbol(data))]
  })
  return { forms, paths: Object.fromEntries(paths) }
}

/**
 * A path that doesn't exist counts as 0, older than everything, so a table not yet written gets
 * made.
 */
const changedAt = (path: string) => (existsSync(path) ? statSync(path).mtimeMs : 0)

export default function () {
  const sources = readdirSync('contract', { recursive: true }).map((path) => `contract/${path}`)
  // This code shapes the table as well, so a change here makes it anew.
  sources.push('tests/contract/read.ts')
  if (Math.max(...sources.map(changedAt)) < changedAt(file)) return
  mkdirSync('.cache', { recursive: true })
  writeFileSync(file, JSON.stringify(readContract()))
}
