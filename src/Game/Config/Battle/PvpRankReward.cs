namespace Proj_pavik;

/// <summary>A row of the table "PvpRankReward".</summary>
public sealed class PvpRankReward : ConfigRow;
