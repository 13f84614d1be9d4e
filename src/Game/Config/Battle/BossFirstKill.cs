namespace Proj_pavik;

/// <summary>A row of the table "BossFirstKill".</summary>
public sealed class BossFirstKill : ConfigRow;
