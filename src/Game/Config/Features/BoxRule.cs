namespace Proj_pavik;

/// <summary>A row of the table "BoxRule".</summary>
public sealed class BoxRule : ConfigRow;
