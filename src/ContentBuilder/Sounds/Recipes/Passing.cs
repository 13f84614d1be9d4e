namespace Pavik.ContentBuilder;

/// <summary>What a filter lets through: everything, or what lies below, above or around its cutoff.</summary>
internal enum Passing
{
    All,
    Low,
    High,
    Band,
}
