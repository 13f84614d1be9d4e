namespace Pavik.Engine;

/// <summary>What is in memory right now, for tools that show where it goes.</summary>
public static class LoadedObjects
{
    /// <summary>Every asset, scene object and component of that class, inactive ones included; assets that code has made itself are not known.</summary>
    public static List<T> Find<T>() where T : class
    {
        var found = Runtime.Current.Assets.FindLoaded().OfType<T>().ToList();
        foreach (var component in Runtime.Current.Scenes.FindComponents<Component>(includeInactive: true))
        {
            if (component is Transform && component.SceneObject is T target)
                found.Add(target);
            if (component is T match)
                found.Add(match);
        }

        return found;
    }

    /// <summary>The bytes of its pixels, samples or text; 0 for everything that is small.</summary>
    public static long SizeOf(object loaded) => loaded switch
    {
        Texture texture => texture.Width * texture.Height * 4,
        AudioClip sound => sound.SamplesInMemory * sizeof(short),
        TextAsset text => text.Bytes.Length,
        _ => 0,
    };
}
