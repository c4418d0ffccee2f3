/** Makes something for each thing once, and keeps it as long as the thing itself lives. */
export function once<Thing extends object, Made>(make: (thing: Thing) => Made): (thing: Thing) => Made {
  const known = new WeakMap<Thing, { made: Made }>();
  return thing => {
    const { made } = known.get(thing) ?? { made: make(thing) };
    known.set(thing, { made });
    return made;
  };
}

/** The same where a key belongs to the thing: a person and an outfit, a look and its size. */
export function onceEach<Thing extends object, Key, Made>(make: (thing: Thing, key: Key) => Made): (thing: Thing, key: Key) => Made {
  const all = once<Thing, Map<Key, Made>>(() => new Map());
  return (thing, key) => {
    const known = all(thing);
    if (!known.has(key)) known.set(key, make(thing, key));
    return known.get(key)!;
  };
}
