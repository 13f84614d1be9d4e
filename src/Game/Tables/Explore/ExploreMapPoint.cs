namespace Proj_pavik;

/// <summary>A row of the table "ExploreMapPoint".</summary>
public sealed class ExploreMapPoint : ConfigRow;
