import { ColorManagement } from 'three';

// A colour in a table is the colour on the screen before light falls on it. It must be off before the first
// colour is made, so every module that makes one as it loads imports this one first.
ColorManagement.enabled = false;
