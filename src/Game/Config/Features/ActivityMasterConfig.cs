namespace Proj_pavik;

/// <summary>A row of the table "ActivityMasterConfig".</summary>
public sealed class ActivityMasterConfig : ConfigRow;
