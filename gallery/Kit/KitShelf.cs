namespace Pavik.Gallery;

/// <summary>Parts of the kit that belong together.</summary>
internal sealed record KitShelf(string Title, params KitFigure[][] Rows);
