namespace Pavik.Engine;

/// <summary>The named layers that everything drawn is sorted by first, from back to front.</summary>
public static class SortingLayers
{
    public const string Default = "Default";
}
