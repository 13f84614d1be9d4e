namespace Ferrox;

/// <summary>Finds or creates the single component of a class. Its object has the name of the class and outlives scenes.</summary>
internal static class PersistentComponent<T> where T : Component, new()
{
    private static T? kept;

    public static T Instance
    {
        get
        {
            // If the component was destroyed together with its object, callers still get it for the rest of the frame.
            // Otherwise code that runs at the end of a game would create a new one.
            if (kept is not null && kept.IsAlive() == kept.SceneObject.IsAlive() && kept.SceneObject.Scene == Runtime.Current.Scenes.Persistent)
                return kept;
            return kept = FindOrMake();
        }
    }

    /// <summary>As <see cref="Instance"/>, but never returns a destroyed component.</summary>
    public static T AliveInstance => kept.IsAlive() ? kept : kept = FindOrMake();

    private static T FindOrMake()
    {
        var target = Runtime.Current.Scenes.Find(typeof(T).Name) ?? new SceneObject(typeof(T).Name);
        Runtime.Current.Scenes.KeepAlive(target);
        return target.GetComponent<T>() ?? target.AddComponent<T>();
    }
}
