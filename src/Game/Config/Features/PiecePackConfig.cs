namespace Proj_pavik;

/// <summary>A row of the table "PiecePackConfig".</summary>
public sealed class PiecePackConfig : ConfigRow;
