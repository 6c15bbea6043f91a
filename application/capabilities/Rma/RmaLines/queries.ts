/** The lines of an RMA that a contract of its place covers, with the terms. A line with two contracts comes twice. */
export const GET_RMA_LINES_BY_REQUEST_ID_SQL = `
SELECT line.rowid AS Id, line.item_id_to_rcv AS PartId, line.user_def9 AS SerialId, line.return_reason AS ServiceType,
  part.internal_descriptn AS Description, line.item_id_to_shp AS SupplierPartID, line.schedule_due_dttm AS DueDate,
  line.schedule_ship_dttm AS ExpectedDeliveryDate, terms.cust_cal AS CustCal, terms.tat AS TurnAroundTime,
  place.time_zone AS TimeZone
FROM request_line AS line
  LEFT JOIN request ON request.request_id = line.request_id
  LEFT JOIN place ON place.place_id = request.place_id
  LEFT JOIN part ON part.part_id = line.item_id_to_rcv
  LEFT JOIN tolva_csul_places AS covered
    ON covered.childplaceid = request.place_id AND covered.childcontractid = covered.parentcontract
  JOIN tolva_csul_parts AS terms
    ON terms.part_id = line.item_id_to_rcv AND terms.contract_id = covered.parentcontract
WHERE line.request_id = ?
ORDER BY line.request_line`;
