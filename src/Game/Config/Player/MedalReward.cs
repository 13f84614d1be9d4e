namespace Proj_pavik;

/// <summary>A row of the table "MedalReward".</summary>
public sealed class MedalReward : ConfigRow;
