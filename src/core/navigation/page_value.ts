import type { ComponentType, ReactNode } from 'react';

/**
 * One entry of the table of pages. Two pages are of the same kind if they come from the same entry.
 */
export class PageKind {
  component: ComponentType<object> | undefined;
  private loading: Promise<void> | undefined;

  constructor(
    readonly name: string,
    private readonly load: () => Promise<{ default: unknown }>,
    /** Too much to be drawn in the frame of the tap: an empty page slides in first. */
    readonly isHeavy = false,
  ) {}

  provide(component: ComponentType<object>): void {
    this.component = component;
    this.loading = Promise.resolve();
  }

  preload(): Promise<void> {
    this.loading ??= this.load().then(
      (module) => {
        this.component = module.default as ComponentType<object>;
      },
      (error: unknown) => {
        this.loading = undefined;
        throw error;
      },
    );
    return this.loading;
  }
}

/** A page to open: its kind and its props. `Result` is what it closes with. */
export class PageValue<Result = unknown> {
  declare readonly result: Result;

  constructor(
    readonly kind: PageKind,
    readonly props: object,
  ) {}

  is(factory: { kind: PageKind }): boolean {
    return this.kind === factory.kind;
  }

  equals({ kind, props }: PageValue): boolean {
    const own = Object.entries(this.props);
    const given = new Map(Object.entries(props));
    return (
      kind === this.kind &&
      own.length === given.size &&
      own.every(([name, value]) => given.has(name) && Object.is(given.get(name), value))
    );
  }
}

type Arguments<P> = object extends P ? [props?: P] : [props: P];

export interface PageFactory<P, Result = unknown> {
  (...args: Arguments<P>): PageValue<Result>;
  kind: PageKind;
  /** For a page whose code is in the first chunk, so that it need not be loaded. */
  provide(component: (props: P) => ReactNode): void;
}

/** `load` is only called when the first page of this kind opens. */
export function page<P extends object = object, Result = unknown>(
  name: string,
  load: () => Promise<{ default: (props: P) => ReactNode }>,
  { isHeavy }: { isHeavy?: boolean } = {},
): PageFactory<P, Result> {
  const kind = new PageKind(name, load, isHeavy);
  const factory = (...args: Arguments<P>) => new PageValue<Result>(kind, args[0] ?? {});
  const provide = (component: (props: P) => ReactNode) =>
    kind.provide(component as ComponentType<object>);
  return Object.assign(factory, { kind, provide });
}
