namespace Proj_pavik;

/// <summary>A row of the table "PvpMonsterConfig".</summary>
public sealed class PvpMonsterConfig : ConfigRow;
