namespace Ferrox;

/// <summary>Lends empty hash sets to code that needs one for a moment, so that no new ones have to be created.</summary>
public static class HashSetPool
{
    public static HashSet<T> Get<T>() => Pool<T>.Shared.Get();

    public static void Release<T>(HashSet<T> set) => Pool<T>.Shared.Release(set);

    private static class Pool<T>
    {
        public static readonly StackPool<HashSet<T>> Shared = new(null, static set => set.Clear());
    }
}
