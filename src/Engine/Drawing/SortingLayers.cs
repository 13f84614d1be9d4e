namespace Pavik.Engine;

/// <summary>The named sorting layers. Everything that is drawn is sorted by its layer first.</summary>
public static class SortingLayers
{
    public const string Default = "Default";
    public const string Windows = "UIWindow";
    public const string Top = "Top";

    // From back to front. Templates also name layers by their number, so the numbers never change.
    private static readonly (string Name, int Id)[] LayersBackToFront =
    [
        (Default, 0),
        (Windows, 1583671347),
        (Top, 1942080523),
    ];

    internal static IEnumerable<string> Names => LayersBackToFront.Select(static layer => layer.Name);

    /// <summary>The number of a layer; 0, the default layer, for an unknown name.</summary>
    public static int GetId(string name) => LayersBackToFront[GetRank(name)].Id;

    public static string GetName(int id)
    {
        foreach (var layer in LayersBackToFront)
            if (layer.Id == id)
                return layer.Name;
        return Default;
    }

    /// <summary>The number of sorting layers behind this one. Renderers ask for it whenever they are switched on.</summary>
    internal static int GetRank(string name)
    {
        for (var rank = 0; rank < LayersBackToFront.Length; rank++)
            if (LayersBackToFront[rank].Name == name)
                return rank;
        return GetRank(Default);
    }
}
