import type {
  Args,
  ArgsEnhancer,
  Decorator,
  Parameters,
  StoryDescriptor,
  StoryFile,
  StoryRender,
} from './types';

/** A story as the browser lists it: drawn as it is, or as a component with arguments. */
export interface Story {
  id: string;
  name: string;
  render?: StoryRender;
  component?: StoryDescriptor['component'];
  args?: Args;
}

export interface StoryGroup {
  title: string;
  stories: Story[];
}

interface NamedRender {
  name: string;
  render: StoryRender;
}

const groups = new Map<string, NamedRender[]>();
let decorators: Decorator[] = [];
let enhancers: ArgsEnhancer[] = [];
let parameters: Parameters = {};
let loadFiles: () => Readonly<Record<string, StoryFile>> = () => ({});

export const clearDecorators = () => {
  decorators = [];
};
export const addDecorator = (decorator: Decorator) => {
  decorators = [...decorators, decorator];
};
export const addArgsEnhancer = (enhancer: ArgsEnhancer) => {
  enhancers = [...enhancers, enhancer];
};
export const addParameters = (more: Parameters) => {
  parameters = { ...parameters, ...more };
};

export const getDecorators = (): readonly Decorator[] => decorators;
export const getArgsEnhancers = (): readonly ArgsEnhancer[] => enhancers;
export const getParameters = () => parameters;

/** Starts a group, in place of an older one of this name: a changed story file is loaded again. */
export function storiesOf(group: string) {
  const stories: NamedRender[] = [];
  groups.set(group, stories);
  const opened = {
    add(name: string, render: StoryRender) {
      stories.push({ name, render });
      return opened;
    },
  };
  return opened;
}

/** Takes the loader that returns every story file by its path. */
export const configure = (load: typeof loadFiles) => {
  loadFiles = load;
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const isRender = (value: unknown): value is StoryRender => typeof value === 'function';

function readNamedStory(name: string, value: unknown, { component }: StoryDescriptor): Omit<Story, 'id'>[] {
  if (isRender(value)) return [{ name, render: value }];
  if (isRecord(value) && isRecord(value.args)) return [{ name, component, args: value.args }];
  return [];
}

/** Loads the story files and lists their stories. Those of one title share a group, whatever their form. */
export function listStories(): StoryGroup[] {
  const files = Object.values(loadFiles());
  const byTitle = new Map<string, Omit<Story, 'id'>[]>();
  for (const [title, stories] of groups) byTitle.set(title, [...stories]);
  for (const { default: descriptor, ...named } of files) {
    if (!descriptor) continue;
    const stories = Object.entries(named).flatMap(([name, value]) => readNamedStory(name, value, descriptor));
    byTitle.set(descriptor.title, [...(byTitle.get(descriptor.title) ?? []), ...stories]);
  }
  return [...byTitle]
    .map(([title, stories]) => ({
      title,
      stories: stories.map((story, place) => ({ ...story, id: `${title}/${place}` })),
    }))
    .sort((one, other) => one.title.localeCompare(other.title));
}
