namespace Proj_pavik;

/// <summary>A component of which one lives through all scenes of a game; a second one ends itself.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    private static T? instance;

    public static T Instance
    {
        get
        {
            if (!instance.IsAlive())
                instance = Runtime.Current.Scenes.FindComponent<T>() ?? new SceneObject(typeof(T).Name).AddComponent<T>();
            return instance;
        }
    }

    /// <summary>Overrides call this first.</summary>
    protected override void OnCreated()
    {
        if (Runtime.Current.Scenes.FindComponents<T>().Count > 1)
        {
            SceneObject.DestroyNow();
            return;
        }

        Name = "(singleton) " + typeof(T).FullName;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        GameLife.Own(SceneObject);
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
