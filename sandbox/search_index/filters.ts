import type { Condition, Groups, Operator } from './condition';

/** What is wrong with a query, as the service tells its caller. */
export class QueryError extends Error {}

type Token =
  | { kind: 'AND' | 'OR' | '(' | ')' | 'end' }
  | { kind: 'operator'; text: Operator }
  | { kind: 'word'; text: string };

const token =
  /\s*(?:(?<bracket>[()])|(?<operator>[!<>]=|[:=<>])|(?<quote>['"])(?<quoted>(?:\\.|(?!\k<quote>)[^\\])*)\k<quote>|(?<word>[^\s()'":=<>!]+))/y;

function tokens(text: string): Token[] {
  const found: Token[] = [];
  const end = text.trimEnd().length;
  token.lastIndex = 0;
  while (token.lastIndex < end) {
    const from = token.lastIndex;
    const groups = token.exec(text)?.groups;
    if (!groups) throw new QueryError(`filters: unexpected text at ${from}: "${text.slice(from)}"`);
    found.push(tokenOf(groups));
  }
  return [...found, { kind: 'end' }];
}

function tokenOf({ bracket, operator, quoted, word }: Record<string, string | undefined>): Token {
  if (bracket) return { kind: bracket as '(' | ')' };
  if (operator) return { kind: 'operator', text: operator as Operator };
  if (word === 'AND' || word === 'OR') return { kind: word };
  return { kind: 'word', text: word ?? quoted!.replaceAll(/\\(.)/g, '$1') };
}

/**
 * Reads the language of "filters": `rts:'true' OR isNew=1 AND price > 0`. OR binds more tightly than
 * AND, so that this means (rts or new) and priced; an AND within an OR is refused, brackets or not.
 */
export function parseFilters(text: string): Groups {
  const queue = tokens(text);
  if (queue.length === 1) return [];

  const next = () => queue.shift()!;
  const taken = (kind: Token['kind']) => queue[0]!.kind === kind && Boolean(queue.shift());
  const unexpected = (found: Token): never => {
    throw new QueryError(`filters: unexpected "${'text' in found ? found.text : found.kind}"`);
  };

  function all(): Groups {
    const groups = any();
    while (taken('AND')) groups.push(...any());
    return groups;
  }

  function any(): Groups {
    const parts = [one()];
    while (taken('OR')) parts.push(one());
    if (parts.length === 1) return parts[0]!;
    if (parts.some((groups) => groups.length > 1)) {
      throw new QueryError('filters: an AND may not stand within an OR');
    }
    return [parts.flat(2)];
  }

  function one(): Groups {
    if (!taken('(')) return [[condition()]];
    const groups = all();
    if (!taken(')')) unexpected(next());
    return groups;
  }

  function condition(): Condition {
    const [attribute, operator, value] = [next(), next(), next()];
    if (attribute.kind !== 'word') return unexpected(attribute);
    if (operator.kind !== 'operator') return unexpected(operator);
    if (value.kind !== 'word') return unexpected(value);
    return { attribute: attribute.text, operator: operator.text, value: value.text };
  }

  const groups = all();
  if (!taken('end')) unexpected(next());
  return groups;
}
