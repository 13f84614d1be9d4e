namespace Proj_pavik;

/// <summary>A row of the table "PvpRankConfig".</summary>
public sealed class PvpRankConfig : ConfigRow;
