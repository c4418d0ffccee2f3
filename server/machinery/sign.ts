/**
 * The signature that the stand-in phone adds to a request. It only detects changed texts and doesn't authenticate the sender; real phones
 * use a secret algorithm.
 */
export function signOf(text: string): string {
  let hash = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193);
  return (hash >>> 0).toString(16);
}
