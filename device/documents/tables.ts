import { jsonOf, orderOf } from './selection';

export const TABLES = [
  // No id is given twice: whoever still knows a removed document must not change another one by its id.
  'CREATE TABLE IF NOT EXISTS documents (id INTEGER PRIMARY KEY AUTOINCREMENT, collection TEXT NOT NULL, body TEXT NOT NULL)',
  // Weeks without network leave thousands of operations in the queue, which is read every few seconds.
  `CREATE INDEX IF NOT EXISTS documents_queue ON documents (collection, ${jsonOf('op_status')}, ${jsonOf('op_user')}, ${orderOf('op_timestamp')})`,
  `CREATE INDEX IF NOT EXISTS documents_type ON documents (collection, ${jsonOf('_object_type')})`,
];
