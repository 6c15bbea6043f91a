/** A line with its RMA and its part. If the RMA has several shipments, each gives a row. */
export const lineQuery = (where: string) => `
SELECT request.req_status AS RequestStatus, line.status AS RequestLineStatus, line.item_id_to_rcv AS PartId,
  line.user_def9 AS SerialId, line.usable AS Usable,
  line.item_id_to_shp AS SupplierPartID, part.internal_descriptn AS Description, line.user_def2 AS Reference1,
  line.user_def3 AS Reference2, address.country AS Country, line.request_id AS RequestId,
  line.request_line AS RequestLine, line.user_def22 AS CorrelationId, line.return_reason AS ServiceType,
  line.return_type AS ReturnType, line.qty_authorized AS Quantity, shipment.ship_via AS Carrier,
  shipment.way_bill AS AWB, shipment.inventory_adjusted AS ShipmentInventoryAdjusted,
  receiving.inventory_adjusted AS ReceivingInventoryAdjusted, line.qty_shipped AS QuantityShipped,
  line.qty_received AS QuantityReceived, line.user_def_num1 AS Customs,
  line.schedule_ship_dttm AS ExpectedDeliveryDateTime, line.schedule_due_dttm AS DueDate,
  place.time_zone AS TimeZone,
  part_need.quantity_allocated AS QuantityAllocated, part_need.quantity_backord AS QuantityBackord,
  place.user_def7 AS SfnEnabled, place.global_name AS GlobalName, line.user_def19 AS RequestedDeliveryWindow,
  line.user_def20 AS ConfirmedDeliveryWindow, line.user_def23 AS CustomerTicket, line.user_def24 AS SiteId,
  line.syncid AS UpdateStatus, request.user_def22 AS RmaCorrelationId
FROM request_line AS line
  LEFT JOIN part ON part.part_id = line.item_id_to_rcv
  LEFT JOIN request ON request.request_id = line.request_id
  LEFT JOIN address ON address.address_id = request.address_id
  LEFT JOIN place ON place.place_id = request.place_id
  LEFT JOIN shipment ON shipment.request_id = line.request_id
  LEFT JOIN part_need ON part_need.part_id = line.item_id_to_rcv
  LEFT JOIN receiving ON receiving.request_id = line.request_id
WHERE ${where}`;
