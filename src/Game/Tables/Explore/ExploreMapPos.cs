namespace Proj_pavik;

/// <summary>A row of the table "ExploreMapPos".</summary>
public sealed class ExploreMapPos : ConfigRow;
