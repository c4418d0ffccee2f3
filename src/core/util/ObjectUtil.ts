export const ObjectUtil = {
  /** A deep copy of a data record. */
  copy<T>(value: T): T {
    if (Array.isArray(value)) return value.map(ObjectUtil.copy) as T;
    if (typeof value !== 'object' || value === null) return value;
    return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, ObjectUtil.copy(entry)])) as T;
  },
};
