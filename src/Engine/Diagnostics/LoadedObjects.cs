namespace Pavik.Engine;

/// <summary>Lists the assets and objects that are in memory right now, with their sizes, for tools that show what takes the memory.</summary>
public static class LoadedObjects
{
    /// <summary>
    /// Returns every asset, shader, scene object and component of that class, inactive ones included.
    /// Of the assets that were made by code, and not loaded from a bundle, only textures that were drawn are found.
    /// </summary>
    public static List<T> Find<T>() where T : class
    {
        var runtime = Runtime.Current;
        object[] assets = [.. runtime.Assets.FindLoadedAssets(), .. runtime.GpuTextureTracker.FindLiveTextures(), .. ShaderTable.All];
        var found = new HashSet<object>(assets, ReferenceEqualityComparer.Instance).OfType<T>().ToList();
        foreach (var component in runtime.Scenes.FindComponents<Component>(includeInactive: true))
        {
            if (component is Transform && component.SceneObject is T target)
                found.Add(target);
            if (component is T match)
                found.Add(match);
        }

        return found;
    }

    /// <summary>The name of an asset or object; a component has the name of its object.</summary>
    public static string GetName(object loaded) => loaded switch
    {
        Asset asset => asset.Name,
        SceneObject target => target.Name,
        Component component => component.Name,
        Shader shader => shader.Name,
        _ => "",
    };

    /// <summary>Returns the bytes of an asset or object with its pixels, samples, corners or text, but without others to which it refers.</summary>
    public static long GetSizeInBytes(object loaded) => loaded switch
    {
        Texture texture => GetTextureSizeInBytes(texture),
        AudioClip sound => (long)sound.SampleCount * sizeof(short),
        _ => MemorySize.Measure(loaded),
    };

    // Counts the pixels whether they are in memory or on the graphics card; mipmaps add a third.
    private static long GetTextureSizeInBytes(Texture texture)
    {
        var bytes = 4L * texture.Width * texture.Height;
        return texture.HasMipmaps ? bytes * 4 / 3 : bytes;
    }
}
