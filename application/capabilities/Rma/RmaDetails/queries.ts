/** Whether a technician waits for one of the parts, and whether all are shipped. Without lines both are empty. */
export const LINES_QUERY = `
SELECT MAX(line.user_def21 = 'Y') AS hasWaitService,
  MIN(COALESCE(shipment.inventory_adjusted, 'N') = 'Y') AS isShipped
FROM request_line AS line LEFT JOIN shipment ON shipment.request_id = line.request_id
WHERE line.request_id = ?`;

export const DELETE_REQUEST_QUERY = "UPDATE request SET req_status = 'DELETED' WHERE request_id = ?";
