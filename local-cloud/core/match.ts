// Finds the route of a request.
import type { Method, Route, Service } from './route';

export type Match = { route: Route; params: Record<string, string> };

type Compiled = { route: Route; pattern: RegExp; names: string[] };

/**
 * `names` is filled in the order of the capture groups, so name n belongs to group n + 1 of a
 * match. "orgs/:slug" becomes ^orgs/([^/]*)$ with the names ["slug"].
 */
function compile(route: Route): Compiled {
  const names: string[] = [];
  const steps = route.path.split('/').map(step => {
    if (step === '*') {
      names.push('rest');
      return '(.*)';
    }
    // Escaping comes first, since it would otherwise break the groups put in for the names; it
    // leaves the colon alone.
    return step.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/:(\w+)/g, (_, name: string) => {
      names.push(name);
      return '([^/]*)';
    });
  });
  return { route, names, pattern: new RegExp(`^${steps.join('/')}$`) };
}

function decode(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    // A malformed escape such as "%zz" is passed on as it came instead of failing the request.
    return value;
  }
}

/** Fixed steps win over named ones: "orgs/id_provider" before "orgs/:slug". */
const byFixedSteps = (a: Compiled, b: Compiled) => a.names.length - b.names.length;

export function createMatcher(routes: Route[]) {
  const tables = new Map<string, Compiled[]>();
  for (const route of routes) {
    const key = `${route.service} ${route.method}`;
    // The sort is stable, so routes with equally many names keep their order in the list and the
    // earlier one wins.
    tables.set(key, [...(tables.get(key) ?? []), compile(route)].sort(byFixedSteps));
  }
  return (service: Service, method: Method, path: string): Match | undefined => {
    // HEAD falls back to the GET routes only if the service has no HEAD route at all.
    const own =
      tables.get(`${service} ${method}`) ?? (method === 'HEAD' ? tables.get(`${service} GET`) : undefined) ?? [];
    for (const { route, names, pattern } of own) {
      const found = pattern.exec(path);
      if (found)
        return {
          route,
          params: Object.fromEntries(names.map((name, index) => [name, decode(found[index + 1] ?? '')])),
        };
    }
    return undefined;
  };
}
