/*
 * Counts the users of one pooled object and calls its spawn and unspawn hooks as users come and
 * go.
 */
namespace Ferrox;

/// <summary>An object in a pool, and how many users it has at the moment.</summary>
internal sealed class PooledObject<T> where T : ObjectBase
{
    public PooledObject(T registered, bool spawned)
    {
        Object = registered;
        if (!spawned)
            return;
        // Unlike Spawn, this leaves LastUseTime untouched.
        SpawnCount = 1;
        registered.OnSpawn();
    }

    public T Object { get; }

    public int SpawnCount { get; private set; }

    public bool IsInUse => SpawnCount > 0;

    public bool CanRelease => !IsInUse && !Object.Locked;

    public T Spawn()
    {
        SpawnCount++;
        Object.LastUseTime = Time.LocalNow;
        Object.OnSpawn();
        return Object;
    }

    public void Unspawn()
    {
        // The hook runs before the count drops, so IsInUse is still true.
        Object.OnUnspawn();
        Object.LastUseTime = Time.LocalNow;
        SpawnCount--;
    }
}
