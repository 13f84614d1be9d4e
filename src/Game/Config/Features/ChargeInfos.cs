namespace Proj_pavik;

/// <summary>A row of the table "ChargeInfos".</summary>
public sealed class ChargeInfos : ConfigRow;
