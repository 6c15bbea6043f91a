/** Says "Oversized", "Supersized" or "No". The contract's terms for the part tell which. */
export const oversizedOf = (part: string) => `CASE
    WHEN ${part}.return_reason = 'ADV' AND ${part}.return_type = 'OVR' THEN 'Oversized'
    WHEN ${part}.return_reason = 'ADV' AND ${part}.return_type = 'SUP' THEN 'Supersized'
    ELSE 'No' END`;

/** The parts that a place can order. There may be many, so this reads only the columns of the list. */
export const SQL_QUERY = `
SELECT terms.rowid AS itemUniqueKey, terms.part_id AS "Part ID", part.internal_descriptn AS "Description",
  ${oversizedOf('terms')} AS "Oversized part", terms.tat AS "Expected Delivery Date/Time",
  terms.cust_cal AS "Cust calendar"
FROM tolva_csul_parts AS terms JOIN part ON part.part_id = terms.part_id
WHERE terms.contract_id IN (SELECT childcontractid FROM tolva_csul_places WHERE childplaceid = ?)
  AND part.techlink = 'Y' AND part.part_status <> 'PA' AND (part.part_status <> 'NO' OR part.inventory_code <> 'IA')`;

/**
 * One part of a place's contracts, with all rules for its delivery. The parameters are the place, the part and the row
 * id of its terms. That only decides between several contracts: the server may have written the terms anew since.
 */
export const CONTRACT_PART_QUERY = `
SELECT terms.part_id AS "Part ID", terms.return_reason AS "Service type", terms.tat AS "Expected Delivery Date/Time",
  terms.return_type AS "Return type", ${oversizedOf('terms')} AS "Oversized part",
  preference.allow_expedite AS "Allow expedite", config.enable_nbd_by_default AS "Enable nbd by default",
  contract.parentcontract AS "Parent Contract", terms.waitservice AS "Wait Service",
  terms.deliverywindow AS "Delivery Window", split.return_type AS "SPRS Return Type",
  split.split_rma AS "SPRS Split RMA"
FROM tolva_csul_places AS contract
  JOIN tolva_csul_parts AS terms ON terms.contract_id = contract.childcontractid
  LEFT JOIN tolva_wexax_rr_preference_rule AS preference ON preference.place_id = contract.childplaceid
  LEFT JOIN tolva_wexax_config_rule AS config ON config.place_id = contract.childplaceid
  LEFT JOIN tolva_multiple_rma AS split
    ON split.contract_id = contract.parentcontract AND split.return_type = terms.return_type
WHERE contract.childplaceid = ? AND terms.part_id = ? ORDER BY terms.rowid = ? DESC LIMIT 1`;
