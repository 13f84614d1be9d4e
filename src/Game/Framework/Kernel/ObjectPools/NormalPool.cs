namespace Ferrox;

/// <summary>Lends copies of templates by asset name; those given back wait switched off under a root.</summary>
public sealed class NormalPool
{
    private readonly Dictionary<string, Func<SceneObject?>> keptTemplates = [];
    private readonly HashSet<ResourcesInfo> keptBundles = [];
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
        else
            Load(assetName, copy =>
            {
                if (Register(assetName, copy) is { } instance)
                    callback?.Invoke(instance);
            });
    }

    /// <summary>As the other, without looking into what was kept; none when the asset cannot be loaded.</summary>
    public async Task<SceneObject?> Spawn(string assetName)
    {
        if (Pool.Spawn(assetName) is { } idle)
            return idle.Instance;
        return Register(assetName, AppSetting.UseNewRes
            ? (await FerroxEntry.GetModule<YOResourcesModule>().LoadPrefabAsync(assetName)).InstantiateSync()
            : await FerroxEntry.GetModule<AssetbundleModule>().LoadPrefab(assetName));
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
        keptTemplates.Clear();
        if (AppSetting.UseNewRes)
            FerroxEntry.GetModule<YOResourcesModule>().UnloadUnusedAssets();
        foreach (var bundle in keptBundles)
            FerroxEntry.GetModule<ResourcesModule>().UnloadUnusedBundle(bundle);
        keptBundles.Clear();
    }

    private void Load(string assetName, Action<SceneObject?> loaded)
    {
        if (keptTemplates.TryGetValue(assetName, out var makeCopy))
            loaded(makeCopy());
        else if (AppSetting.UseNewRes)
            FerroxEntry.GetModule<YOResourcesModule>().LoadPrefab(assetName, handle => Finish(assetName, handle.InstantiateSync, loaded));
        else if (cachesResources)
            FerroxEntry.GetModule<ResourcesModule>().LoadPrefab(assetName, bundle =>
            {
                if (bundle is not null)
                    keptBundles.Add(bundle);
                Finish(assetName, () => bundle?.Instantiate(active: false), loaded);
            });
        else
            FerroxEntry.GetModule<AssetbundleModule>().SynLoadPrefab(assetName, loaded);
    }

    private void Finish(string assetName, Func<SceneObject?> makeCopy, Action<SceneObject?> loaded)
    {
        var copy = makeCopy();
        if (cachesResources && copy is not null)
            keptTemplates[assetName] = makeCopy;
        loaded(copy);
    }

    // A load may end after the pool; its copy then goes at once.
    private SceneObject? Register(string assetName, SceneObject? copy)
    {
        if (!copy.IsAlive())
            return null;
        if (pool is null)
        {
            copy.Destroy();
            return null;
        }

        pool.Register(new NormalObject(assetName, copy, root!), spawned: true);
        return copy;
    }
}
