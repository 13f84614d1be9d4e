namespace Proj_pavik;

/// <summary>The resting objects that were made from one template.</summary>
public sealed class NewGameObjectStack<T>(int id, T? template, Action<T> onGet, Action<T> onRelease)
    where T : PoolObjectBase
{
    private readonly Stack<T> objects = [];
    private T? template = template;

    public int Count => objects.Count;

    /// <summary>The object given back last, or a new one; none once the template is gone.</summary>
    public T? Get()
    {
        if (Pop() is not { } taken)
            return null;
        taken.SwitchPoolState(false);
        taken.SetPoolID(id);
        onGet(taken);
        return taken;
    }

    /// <summary>Does nothing for an object that rests already.</summary>
    public void Release(T target)
    {
        if (target.GetPoolState())
            return;
        target.SwitchPoolState(true);
        onRelease(target);
        objects.Push(target);
    }

    /// <summary>Destroys all resting objects and makes no more.</summary>
    public void Clear()
    {
        while (objects.TryPop(out var resting))
            resting.DestroyObject();
        template = null;
    }

    private T? Pop()
    {
        // Those that went with their surroundings are passed over.
        while (objects.TryPop(out var resting))
            if (resting.IsAlive())
                return resting;
        return template.IsAlive() ? template.SceneObject.Clone(PoolPlace.OffCamera, Quaternion.Identity).GetComponent<T>() : null;
    }
}
