namespace Ferrox;

/// <summary>A pool for copies of templates, by their asset names. Returned copies are deactivated and used again.</summary>
public sealed class NormalPool
{
    private readonly Dictionary<string, AssetHandle> cachedTemplates = [];
    private IObjectPool<NormalObject>? pool;
    private Transform? root;
    private bool cachesResources;

    private IObjectPool<NormalObject> Pool => pool ?? throw new FerroxException("Object pool is invalid.");

    /// <param name="cacheResources">Whether the loaded templates are kept, so that further copies need no load.</param>
    public void CreateObjectPool(string poolName, int capacity, float expireTime, Transform poolRoot, bool cacheResources)
    {
        pool = FerroxEntry.GetModule<ObjectPoolManager>().CreateSingleSpawnObjectPool<NormalObject>(poolName, capacity, expireTime);
        root = poolRoot;
        cachesResources = cacheResources;
    }

    /// <summary>Calls back with a copy of the template, at once if there is an idle one. If the asset cannot be loaded, the callback is never called.</summary>
    public void Spawn(string assetName, Action<SceneObject>? callback)
    {
        if (Pool.Spawn(assetName) is { } idle)
            callback?.Invoke(idle.Instance);
        else if (cachedTemplates.TryGetValue(assetName, out var kept))
            DeliverInstance(kept);
        else
            GameContent.LoadTemplate(assetName, loaded =>
            {
                var isKept = cachesResources && pool is not null && loaded.AssetObject is not null && cachedTemplates.TryAdd(assetName, loaded);
                DeliverInstance(loaded);
                if (!isKept)
                    loaded.Release();
            });

        void DeliverInstance(AssetHandle template)
        {
            if (Register(assetName, template) is { } instance)
                callback?.Invoke(instance);
        }
    }

    /// <summary>Returns a copy of the template; null if the asset cannot be loaded. If no copy is idle, the template is always loaded again.</summary>
    public async Task<SceneObject?> Spawn(string assetName)
    {
        if (Pool.Spawn(assetName) is { } idle)
            return idle.Instance;
        var template = GameContent.LoadTemplate(assetName);
        await template;
        var instance = Register(assetName, template);
        template.Release();
        return instance;
    }

    public void UnSpawn(SceneObject instance) => Pool.Unspawn(instance);

    /// <summary>Destroys the root and all copies, even those in use, and releases the loaded templates.</summary>
    public void DestroyObjectPool()
    {
        if (pool is null)
            return;
        FerroxEntry.GetModule<ObjectPoolManager>().DestroyObjectPool(pool);
        pool = null;
        GlobalEngineAPI.Destroy(root?.SceneObject);
        foreach (var template in cachedTemplates.Values)
            template.Release();
        cachedTemplates.Clear();
    }

    // Returns null if there is no template, or if the pool was destroyed while the template was loading.
    private SceneObject? Register(string assetName, AssetHandle template)
    {
        if (pool is null || template.InstantiateInactive() is not { } copy)
            return null;
        pool.Register(new NormalObject(assetName, copy, root!), spawned: true);
        return copy;
    }
}
