namespace Proj_pavik;

/// <summary>A row of the table "ContinueReChargeConfig".</summary>
public sealed class ContinueReChargeConfig : ConfigRow;
