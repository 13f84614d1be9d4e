namespace Proj_pavik;

/// <summary>A pack in the store for ship parts.</summary>
public sealed class PiecePackConfig : StorePack;
