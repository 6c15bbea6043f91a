import { oversizedOf } from '../PartSearch/queries';

/** The parts of a place's contracts for which a lowest revision is named, each with that revision. */
export const SQL_QUERY = `
SELECT own.part_id AS "Part ID", own.cust_cal AS "Cust calendar", own.tat AS "Expected Delivery Date/Time",
  own_part.internal_descriptn AS "Description", ${oversizedOf('own')} AS "Oversized part",
  lowest.part_id AS "Lowest Revision Part ID", lowest.cust_cal AS "Lowest Revision Cust Calendar",
  lowest.tat AS "Lowest Revision Expected Delivery Date/Time",
  lowest_part.internal_descriptn AS "Lowest Revision Description",
  ${oversizedOf('lowest')} AS "Lowest Revision Oversized Part"
FROM tolva_csul_places AS contract
  JOIN tolva_csul_parts AS own ON own.contract_id = contract.childcontractid
  JOIN tolva_csul_parts AS lowest ON lowest.contract_id = own.contract_id AND lowest.part_id = own.min_part_rev
  JOIN part AS own_part ON own_part.part_id = own.part_id
  JOIN part AS lowest_part ON lowest_part.part_id = lowest.part_id
WHERE contract.childplaceid = ?`;
