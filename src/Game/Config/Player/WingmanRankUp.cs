namespace Proj_pavik;

/// <summary>A row of the table "WingmanRankUp".</summary>
public sealed class WingmanRankUp : ConfigRow;
