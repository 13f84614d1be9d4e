namespace Ferrox;

/// <summary>Typed loads of single assets; each is read once and answers on a later frame.</summary>
public sealed class AssetbundleModule : FerroxModule
{
    public override int Priority => ModulePriority.AssetbundleModule;

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown()
    {
        Bundle.UnloadAll();
        IsInitialized = false;
    }

    /// <summary>A new copy of the template, none when there is none; the asset is named like the end of the path unless a name is given.</summary>
    public Task<SceneObject?> LoadPrefab(string path, string? assetName = null)
    {
        var loaded = new TaskCompletionSource<SceneObject?>();
        Load(path, assetName, loaded.SetResult);
        return loaded.Task;
    }

    /// <summary>As <see cref="LoadPrefab"/>; a failed load never calls.</summary>
    public void SynLoadPrefab(string path, Action<SceneObject> callback, string? assetName = null)
        => Load(path, assetName, copy =>
        {
            if (copy is not null)
                callback(copy);
        });

    private static void Load(string path, string? assetName, Action<SceneObject?> loaded)
    {
        assetName = string.IsNullOrEmpty(assetName) ? path[(path.LastIndexOf('/') + 1)..] : assetName;
        Bundle.OpenAsync($"{path}.prefab{AppSetting.ExtName}".ToLowerInvariant())
            .Then(bundle => loaded(bundle?.Load<SceneObject>(assetName)?.Clone()));
    }
}
