namespace Proj_pavik;

/// <summary>A row of the table "Stage".</summary>
public sealed class Stage : ConfigRow;
