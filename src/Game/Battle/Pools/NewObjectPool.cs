namespace Proj_pavik;

/// <summary>Hands out objects of one component class, made from any number of templates, and takes them back.</summary>
/// <remarks>
/// A handed-out object is active, unturned and placed as asked. It is given back once; a second time does no harm. Resting objects keep their state:
/// who takes one sets what matters. After <see cref="ClearAllPool"/> those still out are destroyed when they come back.
/// </remarks>
public abstract class NewObjectPool<T>(Transform root) where T : PoolObjectBase
{
    /// <summary>As a scale: the object keeps its own.</summary>
    protected static readonly Vector3 KeepScale = -Vector3.One;

    protected readonly Transform transRoot = root;

    private readonly Dictionary<int, NewGameObjectStack<T>> stackById = [];
    private readonly Dictionary<string, int> idByName = [];
    private readonly List<(T Target, int GiveBacks)> delayed = [];

    /// <summary>Resting objects hang below it, and those handed out without a parent.</summary>
    public Transform GetPoolRoot() => transRoot;

    /// <summary>An object of that template; none for no template.</summary>
    /// <param name="position">In the parent, or in the world without one.</param>
    /// <param name="scale">(-1, -1, -1) keeps the object's own; any other without a width above 0 is taken for 1.</param>
    public T? GetPoolObject(SceneObject? template, Vector3 position, Vector3 scale, Transform? parent)
        => template.IsAlive() ? Place(TakeFromStack(template), position, scale, parent) : null;

    /// <summary>The same with the object's own scale.</summary>
    public T? GetPoolObject(SceneObject? template, Vector3 position, Transform? parent) => GetPoolObject(template, position, KeepScale, parent);

    /// <summary>An object of the template that the asset loader keeps under that path; none, and one log line, when it keeps none.</summary>
    public T? GetPoolObject(string path, Vector3 position, Vector3 scale, Transform? parent)
        => Place(TakeByPath(path), position, scale, parent);

    /// <summary>Takes an object back; one whose stack was cleared is destroyed.</summary>
    public void Release(T? target)
    {
        if (!target.IsAlive())
            return;
        if (stackById.TryGetValue(target.GetPoolID(), out var stack))
            stack.Release(target);
        else
            target.DestroyObject();
    }

    /// <summary>Takes an object back after scaled seconds; a new delay replaces the one before.</summary>
    public void Release(T? target, float delay)
    {
        if (!target.IsAlive() || target.GetPoolState())
            return;
        target.DelayTime = delay;
        if (target.DelayedAt == target.GiveBacks)
            return;
        target.DelayedAt = target.GiveBacks;
        delayed.Add((target, target.GiveBacks));
    }

    /// <summary>Counts the delays down, once a frame.</summary>
    public void LateUpdate()
    {
        var elapsed = Time.Delta;
        for (var i = delayed.Count - 1; i >= 0; i--)
        {
            var target = delayed[i].Target;
            if (IsStillOut(delayed[i]))
            {
                target.DelayTime -= elapsed;
                if (target.DelayTime > 0)
                    continue;
                Release(target);
            }

            // Whoever takes the free place has had its turn, or has come just now.
            delayed[i] = delayed[^1];
            delayed.RemoveAt(delayed.Count - 1);
        }
    }

    /// <summary>Destroys what rests or waits for its delay and forgets every template.</summary>
    public void ClearAllPool()
    {
        foreach (var entry in delayed)
            if (IsStillOut(entry))
                entry.Target.DestroyObject();
        delayed.Clear();
        foreach (var stack in stackById.Values)
            stack.Clear();
        stackById.Clear();
        idByName.Clear();
        CustomClearAll();
    }

    /// <summary>Called on every object that is handed out, before it is placed.</summary>
    protected virtual void OnGetObject(T target)
    {
        target.Transform.LocalRotation = Quaternion.Identity;
        target.SceneObject.SetActive(true);
    }

    /// <summary>Called on every object that is given back.</summary>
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

    /// <summary>Makes the component of a template that has none.</summary>
    protected virtual T? CreatePoolComponent(SceneObject template) => null;

    protected virtual void CustomClearAll() { }

    protected bool IsIndexed(string name) => idByName.ContainsKey(name);

    protected T? TakeByPath(string path)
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

    private static bool IsStillOut((T Target, int GiveBacks) entry) => entry.Target.IsAlive() && entry.Target.GiveBacks == entry.GiveBacks;

    private NewGameObjectStack<T> CreateStack(SceneObject template)
    {
        var id = template.InstanceId;
        var component = template.GetComponent<T>() ?? CreatePoolComponent(template);
        if (component is null)
            Log.Error($"The template '{template.Name}' has no {typeof(T).Name}; its pool hands out nothing.");
        var stack = new NewGameObjectStack<T>(id, component, OnGetObject, OnReleaseObject);
        stackById.Add(id, stack);
        if (!idByName.TryAdd(template.Name, id))
            Log.Warning($"Two templates of a pool are called '{template.Name}'; by that name the first one is found.");
        return stack;
    }
}
