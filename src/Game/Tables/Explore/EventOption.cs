namespace Proj_pavik;

/// <summary>A row of the table "EventOption".</summary>
public sealed class EventOption : ConfigRow;
