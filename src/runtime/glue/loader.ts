// Entry point of the file that loads a build. The bundler puts the build's name in place of __GAME_BUILD__.
import type { RuntimeVersion } from '../../config/runtime-version';
import { createModuleFactory } from './module-factory';

declare const __GAME_BUILD__: RuntimeVersion;

export default createModuleFactory(__GAME_BUILD__, import.meta.url);
