namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack of the store for ship parts.</summary>
public sealed class PiecePackItem : PackStoreItem<PieceStoreControl>;
