namespace Proj_pavik;

/// <summary>A pack of the store for ship parts.</summary>
public sealed class PiecePackConfig : StorePack;
