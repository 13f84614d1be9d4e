namespace Ferrox;

/// <summary>Holds all objects that live as long as one game: from the end of the previous game to the end of <see cref="FerroxEntry.Shutdown()"/>.</summary>
public sealed class GameLifetime
{
    // Each class of PerGame has its index in this list. The game's object of that class has the same index in instances.
    private static readonly List<Type> InstanceTypes = [];

    private static GameLifetime? current;

    private readonly Runtime runtime = Runtime.Current;
    private readonly List<SceneObject> objectsToDestroy = [];
    private object?[] instances = new object?[InstanceTypes.Count];

    private static GameLifetime Current => current is { } lifetime && lifetime.runtime == Runtime.Current ? lifetime : current = new GameLifetime();

    /// <summary>Registers an object that is to be destroyed at the end of this game, even if it is kept when scenes change.</summary>
    public static void DestroyAtEnd(SceneObject target) => Current.objectsToDestroy.Add(target);

    /// <summary>Destroys the objects of this game. After that, all code gets the objects of the next game.</summary>
    public static void End()
    {
        // Destroyed at once, so that the next game does not find these objects.
        // Not a foreach, because an object may create others while it is destroyed.
        var objects = Current.objectsToDestroy;
        for (var i = 0; i < objects.Count; i++)
            objects[i].DestroyNow();
        current = null;
    }

    internal static int RegisterType<T>()
    {
        InstanceTypes.Add(typeof(T));
        return InstanceTypes.Count - 1;
    }

    internal static T GetOrCreateInstance<T>(int place) where T : class, new()
    {
        var instances = Current.instances;
        return place < instances.Length && instances[place] is { } instance ? (T)instance : Current.CreateInstance<T>(place);
    }

    private T CreateInstance<T>(int place) where T : class, new()
    {
        var made = new T();
        if (place >= instances.Length)
            Array.Resize(ref instances, InstanceTypes.Count);
        instances[place] = made;
        return made;
    }
}
