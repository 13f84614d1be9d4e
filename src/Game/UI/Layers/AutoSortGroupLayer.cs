namespace Proj_pavik;

/// <summary>For a group of renderers within a window.</summary>
public sealed class AutoSortGroupLayer : AutoLayer<SortingGroup>;
