namespace Proj_pavik;

/// <summary>A row of the table "DailyGoods".</summary>
public sealed class DailyGoods : ConfigRow;
