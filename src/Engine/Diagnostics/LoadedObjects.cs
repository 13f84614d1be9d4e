namespace Pavik.Engine;

/// <summary>What is in memory right now, for tools that show where it goes.</summary>
public static class LoadedObjects
{
    /// <summary>Every asset, shader, scene object and component of that class, inactive ones included; of what code has made itself, only textures that were shown are known.</summary>
    public static List<T> Find<T>() where T : class
    {
        var runtime = Runtime.Current;
        var found = new HashSet<object>([.. runtime.Assets.FindLoaded(), .. runtime.Textures.FindAll(), .. ShaderTable.All], ReferenceEqualityComparer.Instance)
            .OfType<T>().ToList();
        foreach (var component in runtime.Scenes.FindComponents<Component>(includeInactive: true))
        {
            if (component is Transform && component.SceneObject is T target)
                found.Add(target);
            if (component is T match)
                found.Add(match);
        }

        return found;
    }

    /// <summary>A component is called like its object.</summary>
    public static string NameOf(object loaded) => loaded switch
    {
        Asset asset => asset.Name,
        SceneObject target => target.Name,
        Component component => component.Name,
        Shader shader => shader.Name,
        _ => "",
    };

    /// <summary>The bytes of what it holds, such as pixels, samples, corners or text; what others share counts there.</summary>
    public static long SizeOf(object loaded) => loaded switch
    {
        Texture texture => SizeOfPixels(texture),
        AudioClip sound => (long)sound.SampleCount * sizeof(short),
        _ => MemorySize.Of(loaded),
    };

    // Wherever they are at the moment; the smaller copies add a third.
    private static long SizeOfPixels(Texture texture)
    {
        var bytes = 4L * texture.Width * texture.Height;
        return texture.HasMipmaps ? bytes * 4 / 3 : bytes;
    }
}
