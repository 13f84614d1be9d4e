namespace Proj_pavik;

/// <summary>A row of the table "ExEvent".</summary>
public sealed class ExEvent : ConfigRow;
