namespace Proj_pavik;

/// <summary>A row of the table "DailyPack".</summary>
public sealed class DailyPack : ConfigRow;
