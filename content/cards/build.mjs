export function buildCards() {
  return { objects: [], api: {} };
}
