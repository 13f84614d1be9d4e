namespace Pavik.Engine;

/// <summary>The assets that are there from the start, without any bundle.</summary>
public static class PackedAssets
{
    /// <summary>The asset at that path, without an ending; none, and one log line, if it is missing.</summary>
    public static T? Load<T>(string path) where T : class
    {
        if (Runtime.Current.Assets.Packed is { } packed)
            return packed.Load<T>(path);
        Log.Error($"There are no packed assets; '{path}' is missing.");
        return null;
    }

    /// <summary>The same, read in the background.</summary>
    public static Operation<T> LoadAsync<T>(string path) where T : class
    {
        if (Runtime.Current.Assets.Packed is { } packed)
            return packed.LoadAsync<T>(path);
        var missing = new Operation<T>();
        missing.Finish(Load<T>(path));
        return missing;
    }
}
