namespace Proj_pavik;

/// <summary>A row of the table "SupplyInfoEx".</summary>
public sealed class SupplyInfoEx : ConfigRow;
