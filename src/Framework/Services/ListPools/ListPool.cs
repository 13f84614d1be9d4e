namespace Ferrox;

/// <summary>Lends empty lists to code that needs one for a moment, so that no new ones have to be created.</summary>
public static class ListPool
{
    public static List<T> Get<T>() => Pool<T>.Shared.Get();

    public static void Release<T>(List<T> list) => Pool<T>.Shared.Release(list);

    private static class Pool<T>
    {
        public static readonly StackPool<List<T>> Shared = new(null, static list => list.Clear());
    }
}
