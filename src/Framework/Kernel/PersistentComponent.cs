namespace Ferrox;

/// <summary>Finds or makes the one component of a class, on an object of the same name that outlives scenes.</summary>
internal static class PersistentComponent<T> where T : Component, new()
{
    private static T? kept;

    public static T Instance
    {
        get
        {
            // One destroyed with its object still serves for the rest of the frame, so that leaving the game does not make another.
            if (kept is not null && kept.IsAlive() == kept.SceneObject.IsAlive() && kept.SceneObject.Scene == Runtime.Current.Scenes.Persistent)
                return kept;
            return kept = FindOrMake();
        }
    }

    /// <summary>As <see cref="Instance"/>, but never one that is destroyed.</summary>
    public static T Living => kept.IsAlive() ? kept : kept = FindOrMake();

    private static T FindOrMake()
    {
        var target = Runtime.Current.Scenes.Find(typeof(T).Name) ?? new SceneObject(typeof(T).Name);
        Runtime.Current.Scenes.KeepAlive(target);
        return target.GetComponent<T>() ?? target.AddComponent<T>();
    }
}
