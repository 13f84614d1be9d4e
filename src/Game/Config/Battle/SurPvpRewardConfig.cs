namespace Proj_pavik;

/// <summary>A row of the table "SurPvpRewardConfig".</summary>
public sealed class SurPvpRewardConfig : ConfigRow;
