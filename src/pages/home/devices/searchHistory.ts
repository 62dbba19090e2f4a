/*
 * Keeps the last searches in the phone's key-value store as JSON lists, one for scenes and one for
 * devices. Adding reads the list, changes it and writes it back whole.
 */
import { LocalStorageKeys } from '../../../config/constants';
import { keyValueStore } from '../../../native/keyValueStore';
import { parseJson } from '../../../utils/json';

const LIMIT = 10;

/**
 * Any type other than 'Scene', undefined included, uses the device list.
 */
const keyOf = (searchType?: string) =>
  searchType === 'Scene' ? LocalStorageKeys.kSceneSearch : LocalStorageKeys.kDeviceSearch;

/** The texts that were searched for last, newest first, kept for each kind of search. */
export const searchHistory = {
  async read(searchType?: string): Promise<string[]> {
    const stored = parseJson<unknown[]>(await keyValueStore.getItem(keyOf(searchType)), []);
    return stored.filter((text) => typeof text === 'string');
  },
  async add(searchType: string | undefined, searched: string): Promise<string[]> {
    const known = await searchHistory.read(searchType);
    const text = searched.trim();
    // A text of mere spaces leaves the history as it was.
    if (!text) return known;
    // Adding 'b' to ['a', 'b'] gives ['b', 'a']: a repeated text moves to the front. With ten
    // stored, a new one pushes out the oldest.
    const texts = [text, ...known.filter((each) => each !== text)].slice(0, LIMIT);
    await keyValueStore.setItem(keyOf(searchType), JSON.stringify(texts));
    return texts;
  },
  clear: (searchType?: string) => keyValueStore.removeItem(keyOf(searchType)),
};
