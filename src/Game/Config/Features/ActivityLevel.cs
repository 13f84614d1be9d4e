namespace Proj_pavik;

/// <summary>A row of the table "ActivityLevel".</summary>
public sealed class ActivityLevel : ConfigRow;
