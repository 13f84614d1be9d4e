namespace Proj_pavik;

/// <summary>A row of the table "BossInfo".</summary>
public sealed class BossInfo : ConfigRow;
