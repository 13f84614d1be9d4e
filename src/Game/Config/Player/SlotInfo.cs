namespace Proj_pavik;

/// <summary>A row of the table "SlotInfo".</summary>
public sealed class SlotInfo : ConfigRow;
