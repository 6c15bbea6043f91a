const numbers = (count: number) =>
  `WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < ${count})`;

/** A customer with many sites. All of them order many parts under one contract. */
export const largeContract = (contract: string, places: number, parts: number) => [
  `${numbers(places)} INSERT INTO tolva_csul_places SELECT printf('SITE%05d', n), '${contract}', '${contract}' FROM numbers`,
  `${numbers(parts)} INSERT INTO part (part_id, internal_descriptn, techlink, part_status)
    SELECT printf('KXX%05d', n), 'Radio unit ' || (n * 7919 % 997) || ' W', 'Y', 'OK' FROM numbers`,
  `${numbers(parts)} INSERT INTO tolva_csul_parts (contract_id, part_id, return_reason, return_type, tat, cust_cal)
    SELECT '${contract}', printf('KXX%05d', n), 'ADV', iif(n % 3, 'STD', 'OVR'), n % 200, 'N' FROM numbers`,
];
