// The entry of the file that loads a build; which one is set when that file is made.
import type { RuntimeVersion } from '../../config/runtime-version';
import { createModuleFactory } from './module-factory';

declare const __GAME_BUILD__: RuntimeVersion;

export default createModuleFactory(__GAME_BUILD__, import.meta.url);
