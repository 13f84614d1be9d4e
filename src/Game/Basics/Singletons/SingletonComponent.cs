namespace Proj_pavik;

/// <summary>The base class for components with a single instance, which stays when the scene changes. A second instance destroys itself.</summary>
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

    /// <summary>Overrides have to call this base method first.</summary>
    protected override void OnCreated()
    {
        if (Runtime.Current.Scenes.FindComponents<T>().Count > 1)
        {
            SceneObject.DestroyNow();
            return;
        }

        Name = "(singleton) " + typeof(T).FullName;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
        GameLifetime.DestroyAtEnd(SceneObject);
    }

    protected override void OnDestroyed()
    {
        if (instance == this)
            instance = null;
    }
}
