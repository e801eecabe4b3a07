// Phones' engine knows the language of 2022 and, of what came later, these methods of lists. What it lacks, such as
// `toSorted`, ends a saga there although every browser has it, so types don't promise it anywhere.
type Test<T, List> = (value: T, index: number, list: List) => unknown;

interface ReadonlyArray<T> {
  findLast<S extends T>(test: (value: T, index: number, list: readonly T[]) => value is S): S | undefined;
  findLast(test: Test<T, readonly T[]>): T | undefined;
  findLastIndex(test: Test<T, readonly T[]>): number;
  toReversed(): T[];
  toSpliced(start: number, deleteCount?: number, ...added: T[]): T[];
  with(index: number, value: T): T[];
}

interface Array<T> {
  findLast<S extends T>(test: (value: T, index: number, list: T[]) => value is S): S | undefined;
  findLast(test: Test<T, T[]>): T | undefined;
  findLastIndex(test: Test<T, T[]>): number;
  toReversed(): T[];
  toSpliced(start: number, deleteCount?: number, ...added: T[]): T[];
  with(index: number, value: T): T[];
}
