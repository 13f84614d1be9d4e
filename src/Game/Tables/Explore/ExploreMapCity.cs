namespace Proj_pavik;

/// <summary>A row of the table "ExploreMapCity".</summary>
public sealed class ExploreMapCity : ConfigRow;
