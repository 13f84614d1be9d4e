// A row of the table "ExploreShop".
