// A row of the table "CallOfShipActShop".
