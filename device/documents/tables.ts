import { jsonOf, orderOf } from './selection';

export const TABLES = [
  // An id is never given twice: who still knows a removed document must not change another one by it.
  'CREATE TABLE IF NOT EXISTS documents (id INTEGER PRIMARY KEY AUTOINCREMENT, collection TEXT NOT NULL, body TEXT NOT NULL)',
  // The queue grows to thousands of operations in weeks without network, and is asked every few seconds.
  `CREATE INDEX IF NOT EXISTS documents_queue ON documents (collection, ${jsonOf('op_status')}, ${jsonOf('op_user')}, ${orderOf('op_timestamp')})`,
  `CREATE INDEX IF NOT EXISTS documents_type ON documents (collection, ${jsonOf('_object_type')})`,
];
