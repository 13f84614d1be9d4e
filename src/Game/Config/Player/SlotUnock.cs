namespace Proj_pavik;

/// <summary>A row of the table "SlotUnock".</summary>
public sealed class SlotUnock : ConfigRow;
