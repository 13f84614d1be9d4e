namespace Pavik.ContentBuilder;

/// <summary>The frequencies that a filter lets through: all, or those below, above or around its cutoff.</summary>
internal enum FilterType
{
    All,
    Low,
    High,
    Band,
}
