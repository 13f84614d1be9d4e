namespace Proj_pavik;

/// <summary>A row of the table "FirstBattleTable".</summary>
public sealed class FirstBattleTable : ConfigRow;
