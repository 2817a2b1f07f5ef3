import type { ComponentProps, ElementType, ReactNode } from 'react';

/**
 * A story file lies beside its component as `<Component>.stories.tsx` and is found by its name. It registers
 * stories in one or both of two forms:
 *
 *     storiesOf('Card').add('Default', () => <Card>…</Card>);      // group form, from '@/stories/registry'
 *
 *     export default { title: 'Card', component: Card } satisfies StoryDescriptor;
 *     export const Custom: ArgStory<typeof Card> = { args: { … } }; // its arguments can be edited
 *     export const Default = () => <Card>…</Card>;
 *
 * A callback whose firing the developer should see calls `openAlert` of '@/stories/alert'.
 */

/** Draws one story. It is drawn as a component, so it may hold state of its own. */
export type StoryRender = () => ReactNode;

export type Args = Readonly<Record<string, unknown>>;

export interface ArgStory<Component extends ElementType> {
  args: ComponentProps<Component>;
}

/** Default export of a story file in the descriptor form. */
export interface StoryDescriptor {
  title: string;
  component: ElementType;
}

/** What a story file exports: its descriptor, and the named stories. */
export interface StoryFile {
  readonly default?: StoryDescriptor;
  readonly [story: string]: unknown;
}

/** Wraps every story. */
export type Decorator = (story: StoryRender) => ReactNode;

export interface ActionCall {
  name: string;
  values: readonly unknown[];
}

/** Changes the arguments of a story before it is drawn. */
export type ArgsEnhancer = (args: Args, report: (call: ActionCall) => void) => Args;

export interface Parameters {
  controls?: { matchers?: { color?: RegExp; date?: RegExp } };
}
