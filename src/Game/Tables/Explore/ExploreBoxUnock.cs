namespace Proj_pavik;

/// <summary>A row of the table "ExploreBoxUnock".</summary>
public sealed class ExploreBoxUnock : ConfigRow;
