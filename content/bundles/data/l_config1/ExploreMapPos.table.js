// A row of the table "ExploreMapPos".
