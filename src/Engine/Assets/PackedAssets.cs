namespace Pavik.Engine;

/// <summary>The assets that can be loaded from the start, without opening a bundle first.</summary>
public static class PackedAssets
{
    /// <summary>Loads the asset at that path, given without an ending. If it is missing, this is logged and the result is null.</summary>
    public static T? Load<T>(string path) where T : class
    {
        if (Runtime.Current.Assets.PackedBundle is { } packed)
            return packed.Load<T>(path);
        Log.Error($"The game has no packed assets, so '{path}' is missing.");
        return null;
    }

    /// <summary>Loads the asset at that path in the background.</summary>
    public static Operation<T> LoadAsync<T>(string path) where T : class
    {
        if (Runtime.Current.Assets.PackedBundle is { } packed)
            return packed.LoadAsync<T>(path);
        var missing = new Operation<T>();
        missing.Finish(Load<T>(path));
        return missing;
    }
}
