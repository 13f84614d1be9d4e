namespace Ferrox;

/// <summary>One game, from the end of the one before to the end of <see cref="FerroxEntry.Shutdown()"/>: what belongs to it goes with it.</summary>
public sealed class GameLife
{
    // Every game keeps its one object of a class in the same place.
    private static readonly List<Type> Places = [];

    private static GameLife? current;

    private readonly Runtime run = Runtime.Current;
    private readonly List<SceneObject> objects = [];
    private object?[] instances = new object?[Places.Count];

    private static GameLife Current => current is { } life && life.run == Runtime.Current ? life : current = new GameLife();

    /// <summary>Takes an object away with this game, also one that outlives scenes.</summary>
    public static void Own(SceneObject target) => Current.objects.Add(target);

    /// <summary>From here on everybody gets the objects of the next game.</summary>
    public static void End()
    {
        // At once, so that the next game does not find them; also those that the others make while they go.
        var objects = Current.objects;
        for (var i = 0; i < objects.Count; i++)
            objects[i].DestroyNow();
        current = null;
    }

    internal static int PlaceOf<T>()
    {
        Places.Add(typeof(T));
        return Places.Count - 1;
    }

    internal static T Get<T>(int place) where T : class, new()
    {
        var instances = Current.instances;
        return place < instances.Length && instances[place] is { } instance ? (T)instance : Current.Make<T>(place);
    }

    private T Make<T>(int place) where T : class, new()
    {
        var made = new T();
        if (place >= instances.Length)
            Array.Resize(ref instances, Places.Count);
        instances[place] = made;
        return made;
    }
}
