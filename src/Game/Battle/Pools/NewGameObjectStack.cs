namespace Proj_pavik;

/// <summary>The unused objects of a pool that were made from the same template.</summary>
public sealed class NewGameObjectStack<T>(int id, T? template, Action<T> onGet, Action<T> onRelease)
    where T : PoolObjectBase
{
    private readonly Stack<T> objects = [];
    private T? template = template;

    public int Count => objects.Count;

    /// <summary>Takes the object that was released last, or makes a new one; null once the template is gone.</summary>
    public T? Get()
    {
        if (PopOrCreate() is not { } taken)
            return null;
        taken.SwitchPoolState(false);
        taken.SetPoolID(id);
        onGet(taken);
        return taken;
    }

    /// <summary>Puts an object back; does nothing if it is already back.</summary>
    public void Release(T target)
    {
        if (target.GetPoolState())
            return;
        target.SwitchPoolState(true);
        onRelease(target);
        objects.Push(target);
    }

    /// <summary>Destroys all unused objects, and makes no more.</summary>
    public void Clear()
    {
        while (objects.TryPop(out var resting))
            resting.DestroyObject();
        template = null;
    }

    private T? PopOrCreate()
    {
        // Skips objects that were destroyed while they were in the pool, for example together with their parent.
        while (objects.TryPop(out var resting))
            if (resting.IsAlive())
                return resting;
        return template.IsAlive() ? template.SceneObject.Clone(PoolPosition.OffCamera, Quaternion.Identity).GetComponent<T>() : null;
    }
}
