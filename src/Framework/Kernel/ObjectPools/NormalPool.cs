namespace Ferrox;

/// <summary>Lends copies of templates by asset name; those given back wait switched off under a root.</summary>
public sealed class NormalPool
{
    private readonly Dictionary<string, AssetHandle> keptTemplates = [];
    private IObjectPool<NormalObject>? pool;
    private Transform? root;
    private bool cachesResources;

    private IObjectPool<NormalObject> Pool => pool ?? throw new FerroxException("Object pool is invalid.");

    /// <param name="cacheResources">Keeps what was loaded, so that further copies need no load.</param>
    public void CreateObjectPool(string poolName, int capacity, float expireTime, Transform poolRoot, bool cacheResources)
    {
        pool = FerroxEntry.GetModule<ObjectPoolManager>().CreateSingleSpawnObjectPool<NormalObject>(poolName, capacity, expireTime);
        root = poolRoot;
        cachesResources = cacheResources;
    }

    /// <summary>Calls back with an instance, at once if one is idle; never when the asset cannot be loaded.</summary>
    public void Spawn(string assetName, Action<SceneObject>? callback)
    {
        if (Pool.Spawn(assetName) is { } idle)
            callback?.Invoke(idle.Instance);
        else if (keptTemplates.TryGetValue(assetName, out var kept))
            HandOut(kept);
        else
            GameContent.LoadTemplate(assetName, loaded =>
            {
                var isKept = cachesResources && pool is not null && loaded.AssetObject is not null && keptTemplates.TryAdd(assetName, loaded);
                HandOut(loaded);
                if (!isKept)
                    loaded.Release();
            });

        void HandOut(AssetHandle template)
        {
            if (Register(assetName, template) is { } instance)
                callback?.Invoke(instance);
        }
    }

    /// <summary>As the other, without looking into what was kept; none when the asset cannot be loaded.</summary>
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

    /// <summary>Destroys all instances, those in use too, with the root, and lets go of what was loaded.</summary>
    public void DestroyObjectPool()
    {
        if (pool is null)
            return;
        FerroxEntry.GetModule<ObjectPoolManager>().DestroyObjectPool(pool);
        pool = null;
        GlobalEngineAPI.Destroy(root?.SceneObject);
        foreach (var template in keptTemplates.Values)
            template.Release();
        keptTemplates.Clear();
    }

    // None without a template, and for a load that ends after the pool.
    private SceneObject? Register(string assetName, AssetHandle template)
    {
        if (pool is null || template.InstantiateInactive() is not { } copy)
            return null;
        pool.Register(new NormalObject(assetName, copy, root!), spawned: true);
        return copy;
    }
}
