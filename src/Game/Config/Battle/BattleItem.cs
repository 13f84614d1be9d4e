namespace Proj_pavik;

/// <summary>A row of the table "BattleItem".</summary>
public sealed class BattleItem : ConfigRow;
