namespace Proj_pavik;

/// <summary>A row of the table "NIPassBonus".</summary>
public sealed class NIPassBonus : ConfigRow;
