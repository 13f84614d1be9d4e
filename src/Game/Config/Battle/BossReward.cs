namespace Proj_pavik;

/// <summary>A row of the table "BossReward".</summary>
public sealed class BossReward : ConfigRow;
