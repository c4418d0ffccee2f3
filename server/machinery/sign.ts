/**
 * How the stand-in phone signs a request's text. It proves that a text arrives as it was signed, and nothing
 * about who sent it; the way of a real phone is known to the phone and its server alone.
 */
export function signOf(text: string): string {
  let hash = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193);
  return (hash >>> 0).toString(16);
}
