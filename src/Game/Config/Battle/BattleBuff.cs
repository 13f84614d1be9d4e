namespace Proj_pavik;

/// <summary>A row of the table "BattleBuff".</summary>
public sealed class BattleBuff : ConfigRow;
