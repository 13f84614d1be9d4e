namespace Ferrox;

/// <summary>Finds or creates the single component of a class. Its object has the name of the class and outlives scenes.</summary>
internal static class PersistentComponent<T> where T : Component, new()
{
    private static T? instance;

    public static T Instance
    {
        get
        {
            // If the component was destroyed together with its object, callers still get it for the rest of the frame.
            // Otherwise code that runs at the end of a game would create a new one.
            if (instance is not null && instance.IsAlive() == instance.SceneObject.IsAlive()
                && instance.SceneObject.Scene == Runtime.Current.Scenes.PersistentScene)
                return instance;
            return instance = FindOrCreate();
        }
    }

    /// <summary>As <see cref="Instance"/>, but never returns a destroyed component.</summary>
    public static T AliveInstance => instance.IsAlive() ? instance : instance = FindOrCreate();

    private static T FindOrCreate()
    {
        var target = Runtime.Current.Scenes.FindActiveObject(typeof(T).Name) ?? new SceneObject(typeof(T).Name);
        Runtime.Current.Scenes.KeepAlive(target);
        return target.GetComponent<T>() ?? target.AddComponent<T>();
    }
}
