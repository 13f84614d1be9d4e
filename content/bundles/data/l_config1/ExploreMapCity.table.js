// A row of the table "ExploreMapCity".
