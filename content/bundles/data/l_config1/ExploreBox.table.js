// A row of the table "ExploreBox".
