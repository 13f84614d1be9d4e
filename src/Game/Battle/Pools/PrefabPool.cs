namespace Proj_pavik;

/// <summary>A pool of scene objects that are made from one template. It does not hide or change them while they are unused.</summary>
public sealed class PrefabPool(SceneObject template, Action<SceneObject>? onGet, Action<SceneObject>? onRelease)
{
    private readonly Stack<SceneObject> objects = [];

    /// <summary>Takes the object that was released last, or makes a new one.</summary>
    public SceneObject Get()
    {
        if (!objects.TryPop(out var taken))
            taken = template.Clone(PoolPosition.OffCamera, Quaternion.Identity);
        onGet?.Invoke(taken);
        return taken;
    }

    public void Release(SceneObject target)
    {
        if (objects.TryPeek(out var last) && last == target)
            Utils_Log.LogError("Internal error. Trying to destroy object that is already released to pool.");
        onRelease?.Invoke(target);
        if (!objects.Contains(target))
            objects.Push(target);
    }
}
