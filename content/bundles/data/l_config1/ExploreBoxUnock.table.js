// A row of the table "ExploreBoxUnock".
