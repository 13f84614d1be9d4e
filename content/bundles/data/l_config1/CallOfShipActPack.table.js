// A row of the table "CallOfShipActPack".
