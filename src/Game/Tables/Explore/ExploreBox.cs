namespace Proj_pavik;

/// <summary>A row of the table "ExploreBox".</summary>
public sealed class ExploreBox : ConfigRow;
