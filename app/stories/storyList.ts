/// <reference types="expo/types/metro-require" />
import { reportCalls } from './browser/reportCalls';
import { decorators, parameters } from './preview';
import { addArgsEnhancer, addDecorator, addParameters, clearDecorators, configure } from './registry';
import type { StoryFile } from './types';

const files = require.context('..', true, /\.stories\.tsx$/);

clearDecorators();
for (const decorator of decorators) addDecorator(decorator);
addParameters(parameters);
addArgsEnhancer(reportCalls);
configure(() => Object.fromEntries(files.keys().map((path) => [path, files<StoryFile>(path)])));
