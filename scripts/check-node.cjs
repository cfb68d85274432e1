// Runs before each script, in words that any Node.js understands: an old one could not even read the script.
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19) || major === 21 || (major === 22 && minor < 12)) {
  console.error(`Node.js 22.12 or newer is needed; this is ${process.versions.node}.`);
  process.exit(1);
}
