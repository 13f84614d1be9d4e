namespace Proj_pavik;

/// <summary>A row of the table "WingmanStarPro".</summary>
public sealed class WingmanStarPro : ConfigRow;
