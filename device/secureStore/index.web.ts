import { answerOf } from '../disk/indexedDb';
import type { SecureStore } from './contract';
import { PREFIX } from './prefix';

const DATABASE = 'secureStore';
const KEYS = 'keys';
const MASTER = 'master';

async function openKeys(): Promise<IDBDatabase> {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(KEYS);
  return answerOf(opening);
}

// The key stays in the browser's own store: the page's code can use it, but not read it.
async function makeKey(): Promise<CryptoKey> {
  const keys = await openKeys();
  try {
    const stored: CryptoKey | undefined = await answerOf(keys.transaction(KEYS).objectStore(KEYS).get(MASTER));
    if (stored) return stored;
    const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    await answerOf(keys.transaction(KEYS, 'readwrite').objectStore(KEYS).put(made, MASTER));
    return made;
  } finally {
    keys.close();
  }
}

let key: Promise<CryptoKey> | undefined;

function masterKey(): Promise<CryptoKey> {
  key ??= makeKey().catch((error) => {
    key = undefined;
    throw error;
  });
  return key;
}

const toText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const toBytes = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));

export const secureStore: SecureStore = {
  get: async (name) => {
    const stored = localStorage.getItem(PREFIX + name);
    if (!stored) return null;
    const bytes = toBytes(stored);
    const plain = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: bytes.slice(0, 12) },
      await masterKey(),
      bytes.slice(12),
    );
    return new TextDecoder().decode(plain);
  },
  set: async (name, value) => {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const secret = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await masterKey(),
      new TextEncoder().encode(value),
    );
    localStorage.setItem(PREFIX + name, toText(new Uint8Array([...iv, ...new Uint8Array(secret)])));
  },
  remove: async (name) => localStorage.removeItem(PREFIX + name),
};
