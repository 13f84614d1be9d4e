// A row of the table "CallOfShipAct".
