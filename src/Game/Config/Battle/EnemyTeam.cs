namespace Proj_pavik;

/// <summary>A row of the table "EnemyTeam".</summary>
public sealed class EnemyTeam : ConfigRow;
