export type Props = Readonly<Record<string, unknown>>;

/** One view as React committed it. A change makes a new one with the same tag. */
export class View {
  constructor(
    readonly tag: number,
    readonly type: string,
    /** The same record until one of them changes. */
    readonly props: Props,
    /** What React knows it by. */
    readonly fiber: object,
    readonly children: View[] = [],
  ) {
    // As objects of the native side do, it claims to have every name. The animation library goes by that.
    // biome-ignore lint/correctness/noConstructorReturn: it is the same view.
    return new Proxy(this, { has: () => true, getPrototypeOf: () => null });
  }

  get text(): string {
    return this.type === 'RCTRawText'
      ? String(this.props.text)
      : this.children.map(child => child.text).join('');
  }

  change(props?: Props, children: readonly View[] = []) {
    return new View(this.tag, this.type, props ? { ...this.props, ...props } : this.props, this.fiber, [
      ...children,
    ]);
  }
}

/** All views, from back to front, but for those that are left out with all that they hold. */
export const flatten = (views: readonly View[], isLeftOut: (view: View) => boolean = () => false): View[] =>
  views.flatMap(view => (isLeftOut(view) ? [] : [view, ...flatten(view.children, isLeftOut)]));
