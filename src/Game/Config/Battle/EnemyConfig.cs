namespace Proj_pavik;

/// <summary>A row of the table "EnemyConfig".</summary>
public sealed class EnemyConfig : ConfigRow;
