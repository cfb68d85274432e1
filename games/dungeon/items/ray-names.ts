/**
 * Names a killing ray by its number, 0 to 5.
 */
const RAY_NAMES: StaticArray<string> = [
  'magic missile',
  'bolt of fire',
  'bolt of cold',
  'sleep ray',
  'death ray',
  'bolt of lightning',
];

export function killerOfRay(ray: i32): string {
  return RAY_NAMES[ray];
}
