import type { Engine } from './Engine';

type Tell = (answer: unknown) => void;

interface Node {
  readonly type?: string;
  readonly value?: number;
  readonly inputRange?: readonly number[];
  readonly outputRange?: readonly unknown[];
  /** Of a node that stands for a view's properties: the node behind each. */
  readonly props?: Readonly<Record<string, number>>;
}

/** How long the spring takes that slides a screen in or out. */
const SPRING_MS = 500;

interface Animation {
  /** A spring has none. */
  readonly frames?: readonly number[];
  readonly toValue?: number;
  readonly iterations?: number;
}

function interpolate(at: number, { inputRange = [], outputRange = [] }: Node) {
  const next = inputRange.findIndex((input, index) => index > 0 && at <= input);
  const end = next < 0 ? inputRange.length - 1 : next;
  const from = Number(inputRange[end - 1]);
  const to = Number(inputRange[end]);
  const share = to === from ? 1 : Math.min(1, Math.max(0, (at - from) / (to - from)));
  const [start, stop] = [Number(outputRange[end - 1]), Number(outputRange[end])];
  return start + share * (stop - start);
}

/** Nothing moves, but animations end when they would: sheets and buttons wait for that, and so do screens. */
export class Animations {
  private readonly nodes = new Map<number, Node>();
  private readonly values = new Map<number, number>();
  private readonly sources = new Map<number, number>();
  private readonly nodesOfViews = new Map<number, number>();
  onChange = () => {};

  constructor(private readonly engine: Engine) {}

  private valueOf(id: number | undefined): number | undefined {
    const node = id === undefined ? undefined : this.nodes.get(id);
    if (!node || id === undefined) return undefined;
    if (node.type === 'value') return this.values.get(id);
    const at = node.type === 'interpolation' ? this.valueOf(this.sources.get(id)) : undefined;
    return at === undefined ? undefined : interpolate(at, node);
  }

  /** The value that an animation gives to a property of a view, if one does. */
  propOf(view: number, name: string) {
    return this.valueOf(this.nodes.get(this.nodesOfViews.get(view) ?? -1)?.props?.[name]);
  }

  private set(node: number, value: number) {
    this.values.set(node, value);
    this.onChange();
  }

  readonly module = {
    createAnimatedNode: (id: number, node: Node) => {
      this.nodes.set(id, node);
      this.values.set(id, node.value ?? 0);
    },
    connectAnimatedNodes: (source: number, node: number) => void this.sources.set(node, source),
    connectAnimatedNodeToView: (node: number, view: number) => {
      this.nodesOfViews.set(view, node);
      this.onChange();
    },
    disconnectAnimatedNodeFromView: (_node: number, view: number) => void this.nodesOfViews.delete(view),
    setAnimatedNodeValue: (node: number, value: number) => this.set(node, value),
    getValue: (node: number, tell: Tell) => tell(this.values.get(node)),
    startAnimatingNode: (_id: number, node: number, animation: Animation, tellEnd: Tell) => {
      const { frames, toValue = 0, iterations = 1 } = animation;
      if (iterations < 0) return;
      this.engine.later(
        () => {
          this.set(node, toValue);
          tellEnd({ finished: true, value: toValue });
        },
        frames ? frames.length * 16 : SPRING_MS,
      );
    },
  };
}
