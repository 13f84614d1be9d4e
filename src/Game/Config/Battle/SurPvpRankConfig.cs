namespace Proj_pavik;

/// <summary>A row of the table "SurPvpRankConfig".</summary>
public sealed class SurPvpRankConfig : ConfigRow;
