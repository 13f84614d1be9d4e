namespace Proj_pavik;

/// <summary>A row of the table "StarCollect".</summary>
public sealed class StarCollect : ConfigRow;
