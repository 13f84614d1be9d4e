namespace Proj_pavik;

/// <summary>A row of the table "ExploreShop".</summary>
public sealed class ExploreShop : ConfigRow;
