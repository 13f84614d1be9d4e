// A row of the table "ExploreMapPoint".
