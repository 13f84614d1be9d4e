namespace Proj_pavik;

/// <summary>A row of the table "EndlessReward".</summary>
public sealed class EndlessReward : ConfigRow;
