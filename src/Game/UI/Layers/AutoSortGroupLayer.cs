namespace Proj_pavik;

/// <summary>Keeps a group of renderers just above or below the window that contains it.</summary>
public sealed class AutoSortGroupLayer : AutoLayer<SortingGroup>;
