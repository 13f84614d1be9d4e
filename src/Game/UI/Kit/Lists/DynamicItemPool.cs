namespace Proj_pavik;

/// <summary>A pool of cells: keeps the objects that lists no longer need, for the next list with the same template.</summary>
public sealed class DynamicItemPool : ControlBase<DynamicItemPool>, IControl
{
    private readonly Dictionary<SceneObject, Queue<SceneObject>> freeObjects = [];
    private readonly Dictionary<SceneObject, SceneObject> spawnedFrom = [];
    private SceneObject? poolRoot;

    public bool ActiveUpdate { get; set; }

    public void OnInit()
    {
        poolRoot = new SceneObject("Pool");
        Runtime.Current.Scenes.KeepAlive(poolRoot);
        poolRoot.SetActive(false);
    }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose()
    {
        GlobalEngineAPI.Destroy(poolRoot);
        poolRoot = null;
        freeObjects.Clear();
        spawnedFrom.Clear();
    }

    /// <summary>Creates a pool for copies of the template, and fills it with <paramref name="count"/> copies.</summary>
    public void CreatePool(SceneObject? template, int count)
    {
        if (!template.IsAlive())
        {
            CLog.Error("prefab 加载错误，请检查");
            return;
        }

        if (freeObjects.ContainsKey(template))
            return;
        RemoveDestroyedTemplates();
        var idle = new Queue<SceneObject>(count);
        freeObjects.Add(template, idle);
        for (var i = 0; i < count; i++)
            idle.Enqueue(GlobalEngineAPI.Instantiate(template, active: false, one => one.Clone(poolRoot?.Transform)));
    }

    /// <summary>Returns an active copy of the template, from the pool or a new one. Without a position, it is placed at that of the parent.</summary>
    public SceneObject Spawn(SceneObject template, Transform? parent = null, Vector3 position = default, Vector3? scale = null, Quaternion? rotation = null)
    {
        var isKept = freeObjects.TryGetValue(template, out var idle);
        var instance = idle is null ? null : DequeueAlive(idle);
        instance ??= template.Clone();
        instance.Transform.SetParent(parent);
        instance.Transform.LocalPosition = position;
        instance.Transform.LocalScale = scale ?? Vector3.One;
        instance.Transform.LocalRotation = rotation ?? Quaternion.Identity;
        instance.SetActive(true);
        if (isKept)
            spawnedFrom[instance] = template;
        return instance;
    }

    public void Recycle(SceneObject? instance)
    {
        if (!poolRoot.IsAlive() || !instance.IsAlive())
            return;
        if (!spawnedFrom.Remove(instance, out var template))
        {
            CLog.Warning("没回收物体，请检查代码" + instance.Name);
            instance.Destroy();
            return;
        }

        instance.Transform.SetParent(poolRoot.Transform, keepWorld: false);
        instance.SetActive(false);
        freeObjects[template].Enqueue(instance);
    }

    private static SceneObject? DequeueAlive(Queue<SceneObject> idle)
    {
        while (idle.TryDequeue(out var instance))
            if (instance.IsAlive())
                return instance;
        return null;
    }

    // A template inside a window is destroyed with that window, and its idle copies can't be used again.
    private void RemoveDestroyedTemplates()
    {
        foreach (var (template, idle) in freeObjects)
        {
            if (template.IsAlive())
                continue;
            foreach (var instance in idle)
                GlobalEngineAPI.Destroy(instance);
            freeObjects.Remove(template);
        }

        foreach (var (instance, template) in spawnedFrom)
            if (!instance.IsAlive() || !freeObjects.ContainsKey(template))
                spawnedFrom.Remove(instance);
    }
}
