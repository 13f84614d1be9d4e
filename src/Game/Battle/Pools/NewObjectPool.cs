namespace Proj_pavik;

/// <summary>Hands out objects of one component class, made from any number of templates, and takes them back.</summary>
/// <remarks>
/// An object that was taken is active, not rotated, and placed as asked. Releasing it twice does no harm. Unused objects keep their state,
/// so the code that takes one has to set what matters. After <see cref="ClearAllPool"/>, objects that are still in use are destroyed when they are released.
/// </remarks>
public abstract class NewObjectPool<T>(Transform root) where T : PoolObjectBase
{
    /// <summary>If this is passed as the scale, the object keeps its own.</summary>
    protected static readonly Vector3 KeepScale = -Vector3.One;

    protected readonly Transform transRoot = root;

    private readonly Dictionary<int, NewGameObjectStack<T>> stackById = [];
    private readonly Dictionary<string, int> idByName = [];
    private readonly List<(T Target, int GiveBacks)> delayedReleases = [];

    /// <summary>The parent of all unused objects, and of objects that were taken without a parent.</summary>
    public Transform GetPoolRoot() => transRoot;

    /// <summary>Takes an object that is made from that template; null without a template.</summary>
    /// <param name="position">The position in the parent, or in the world without a parent.</param>
    /// <param name="scale">(-1, -1, -1) keeps the object's own scale. Any other scale with an X of 0 or below counts as 1.</param>
    public T? GetPoolObject(SceneObject? template, Vector3 position, Vector3 scale, Transform? parent)
        => template.IsAlive() ? Place(TakeFromStack(template), position, scale, parent) : null;

    /// <summary>Takes an object that is made from that template, and keeps its own scale.</summary>
    public T? GetPoolObject(SceneObject? template, Vector3 position, Transform? parent) => GetPoolObject(template, position, KeepScale, parent);

    /// <summary>Takes an object that is made from the template with that path. If the template is not loaded, writes a log line and returns null.</summary>
    public T? GetPoolObject(string path, Vector3 position, Vector3 scale, Transform? parent)
        => Place(GetByPath(path), position, scale, parent);

    /// <summary>Returns an object to the pool. If the pool was cleared after the object was taken, the object is destroyed.</summary>
    public void Release(T? target)
    {
        if (!target.IsAlive())
            return;
        if (stackById.TryGetValue(target.GetPoolID(), out var stack))
            stack.Release(target);
        else
            target.DestroyObject();
    }

    /// <summary>Returns an object to the pool after so many seconds of game time. A new delay replaces the one before.</summary>
    public void Release(T? target, float delay)
    {
        if (!target.IsAlive() || target.GetPoolState())
            return;
        target.DelayTime = delay;
        if (target.ReleaseCountWhenDelayed == target.ReleaseCount)
            return;
        target.ReleaseCountWhenDelayed = target.ReleaseCount;
        delayedReleases.Add((target, target.ReleaseCount));
    }

    /// <summary>Counts down the delays of delayed releases, and releases the objects whose delay is over. Called once a frame.</summary>
    public void LateUpdate()
    {
        var elapsed = Time.Delta;
        for (var i = delayedReleases.Count - 1; i >= 0; i--)
        {
            var target = delayedReleases[i].Target;
            if (IsStillInUse(delayedReleases[i]))
            {
                target.DelayTime -= elapsed;
                if (target.DelayTime > 0)
                    continue;
                Release(target);
            }

            // The last entry takes the place of this one, which is faster than closing the gap.
            // The loop runs backwards, so it has already handled the last entry, unless that was only added during the loop.
            delayedReleases[i] = delayedReleases[^1];
            delayedReleases.RemoveAt(delayedReleases.Count - 1);
        }
    }

    /// <summary>Destroys all unused objects and those that wait for a delayed release, and forgets every template.</summary>
    public void ClearAllPool()
    {
        foreach (var entry in delayedReleases)
            if (IsStillInUse(entry))
                entry.Target.DestroyObject();
        delayedReleases.Clear();
        foreach (var stack in stackById.Values)
            stack.Clear();
        stackById.Clear();
        idByName.Clear();
        CustomClearAll();
    }

    /// <summary>Called for every object that is taken from the pool, before it is placed.</summary>
    protected virtual void OnGetObject(T target)
    {
        target.Transform.LocalRotation = Quaternion.Identity;
        target.SceneObject.SetActive(true);
    }

    /// <summary>Called for every object that is returned to the pool.</summary>
    protected virtual void OnReleaseObject(T target)
    {
        target.SceneObject.SetActive(false);
        target.Transform.SetParent(transRoot);
    }

    protected virtual void PlaceObject(PoolObjectBase target, Vector3 position, Vector3 scale, Transform? parent)
    {
        if (parent.IsAlive())
        {
            target.Transform.SetParent(parent);
            target.Transform.LocalPosition = position;
        }
        else
        {
            target.Transform.SetParent(transRoot);
            target.Transform.Position = position;
        }

        target.Transform.LocalRotation = Quaternion.Identity;
        if (scale.X != KeepScale.X)
            target.Transform.LocalScale = scale.X > 0 ? scale : Vector3.One;
    }

    /// <summary>Adds the component that the pool needs to a template without one; null if the pool cannot do so.</summary>
    protected virtual T? CreatePoolComponent(SceneObject template) => null;

    protected virtual void CustomClearAll() { }

    protected bool HasTemplate(string name) => idByName.ContainsKey(name);

    protected T? GetByPath(string path)
    {
        if (idByName.TryGetValue(path, out var id))
            return stackById[id].Get();
        var template = AssetLoader.Instance.LoadPrefab(path);
        if (!template.IsAlive())
        {
            Log.Error("tempGo为空，path: " + path);
            return null;
        }

        template.Name = path;
        return TakeFromStack(template);
    }

    protected T? TakeFromStack(SceneObject template)
    {
        if (!stackById.TryGetValue(template.InstanceId, out var stack))
            stack = CreateStack(template);
        return stack.Get();
    }

    protected T? Place(T? taken, Vector3 position, Vector3 scale, Transform? parent)
    {
        if (taken is not null)
            PlaceObject(taken, position, scale, parent);
        return taken;
    }

    private static bool IsStillInUse((T Target, int GiveBacks) entry) => entry.Target.IsAlive() && entry.Target.ReleaseCount == entry.GiveBacks;

    private NewGameObjectStack<T> CreateStack(SceneObject template)
    {
        var id = template.InstanceId;
        var component = template.GetComponent<T>() ?? CreatePoolComponent(template);
        if (component is null)
            Log.Error($"The template '{template.Name}' has no {typeof(T).Name}, so its pool cannot make copies of it.");
        var stack = new NewGameObjectStack<T>(id, component, OnGetObject, OnReleaseObject);
        stackById.Add(id, stack);
        if (!idByName.TryAdd(template.Name, id))
            Log.Warning($"Two templates of a pool have the name '{template.Name}'; the pool finds only the first one by this name.");
        return stack;
    }
}
