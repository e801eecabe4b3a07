// What native code offers and takes.
export interface Param {
  kind: string;
  isOptional: boolean;
}

export interface MethodContract {
  params: Param[];
  isPromise: boolean;
  /** What a stand-in answers of which nobody has said more. */
  value: unknown;
}

export interface ModuleContract {
  methods: Record<string, MethodContract>;
  events: string[];
}

/** A list of words, or a kind of value. */
export interface PropContract {
  options?: unknown[];
  kind?: string;
  isInteger?: boolean;
}

export interface FunctionContract {
  /** Missing where a definition only names the function that does it. */
  params?: Param[];
  isAsync: boolean;
  isStatic: boolean;
}

export interface ClassContract {
  functions: Record<string, FunctionContract>;
}

export interface ExpoContract extends ClassContract {
  constants: string[];
  classes: Record<string, ClassContract>;
  props: string[];
  events: string[];
}

export interface Contracts {
  /** React Native's. */
  version: string;
  modules: Record<string, ModuleContract>;
  views: Record<string, Record<string, PropContract>>;
  expo: Record<string, ExpoContract>;
  flags: Record<string, boolean | number>;
}
