namespace Proj_pavik;

/// <summary>A row of the table "PilotShopConfig".</summary>
public sealed class PilotShopConfig : ConfigRow;
