namespace Ferrox;

/// <summary>Lends empty lists for the span of one call.</summary>
public static class ListPool
{
    public static List<T> Get<T>() => Pool<T>.Shared.Get();

    public static void Release<T>(List<T> list) => Pool<T>.Shared.Release(list);

    private static class Pool<T>
    {
        public static readonly StackPool<List<T>> Shared = new(null, static list => list.Clear());
    }
}
