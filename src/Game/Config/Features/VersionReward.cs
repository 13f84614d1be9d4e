namespace Proj_pavik;

/// <summary>A row of the table "VersionReward".</summary>
public sealed class VersionReward : ConfigRow;
