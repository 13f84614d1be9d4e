namespace Proj_pavik;

/// <summary>A row of the table "ActivityWheel".</summary>
public sealed class ActivityWheel : ConfigRow;
