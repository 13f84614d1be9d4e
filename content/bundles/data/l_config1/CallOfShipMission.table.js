// A row of the table "CallOfShipMission".
