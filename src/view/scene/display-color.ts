import { ColorManagement } from 'three';

// A colour in a table is the colour on the screen before light falls on it. `world-view.ts` imports this first: modules
// make colours as they load.
ColorManagement.enabled = false;
