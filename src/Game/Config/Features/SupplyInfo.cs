namespace Proj_pavik;

/// <summary>A row of the table "SupplyInfo".</summary>
public sealed class SupplyInfo : ConfigRow;
