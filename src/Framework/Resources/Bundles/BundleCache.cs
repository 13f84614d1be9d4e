namespace AssetBundles;

/// <summary>All open and loading bundles, with the number of users of each.</summary>
internal sealed class BundleCache
{
    private const string TemplateExtension = ".prefab" + AppSetting.ExtName;

    private readonly Dictionary<string, LoadedAssetBundle> loadedBundles = [];
    private readonly List<LoadedAssetBundle> unusedBundles = [];
    private readonly Dictionary<string, BundleLoadRequest> requests = [];
    private readonly Dictionary<string, string> loadErrors = [];
    private readonly Dictionary<string, string[]> dependencies = [];

    public IReadOnlyCollection<LoadedAssetBundle> LoadedBundles => loadedBundles.Values;

    /// <summary>
    /// Adds a user to the bundle and to all bundles that it needs, and opens those that are not open yet.
    /// All requests that come while the bundle is loading count as one user.
    /// </summary>
    public void RequestBundle(string name, string[] needed)
    {
        if (requests.GetValueOrDefault(name) is { IsRequestedDirectly: true })
            return;
        dependencies[name] = needed;
        AddReference(name);
        var request = requests.GetValueOrDefault(name);
        request?.IsRequestedDirectly = true;
        foreach (var other in needed)
        {
            if (request is not null)
                CLog.Log(LogTAG.AssetBundlesDetailed, $"加载资源包[{name}]的依赖资源[{other}]");
            AddReference(other);
        }
    }

    /// <summary>Notes that the bundle cannot be loaded. The next request for it tries again.</summary>
    public void SetLoadError(string name, string error) => loadErrors[name] = error;

    /// <summary>Returns the bundle, if it is open and no bundle that it needs is still loading.</summary>
    /// <param name="error">The reason if the bundle cannot be opened; otherwise empty.</param>
    public LoadedAssetBundle? FindReadyBundle(string name, out string error)
    {
        error = loadErrors.GetValueOrDefault(name, "");
        var isWaiting = false;
        foreach (var needed in GetDependencies(name))
        {
            isWaiting |= requests.ContainsKey(needed);
            // Only a missing template is an error, because no window can be built without its template. Windows also open without their pictures.
            if (needed.EndsWith(TemplateExtension, StringComparison.Ordinal) && loadErrors.TryGetValue(needed, out var reason))
                error = reason;
        }

        return isWaiting || error.Length > 0 ? null : loadedBundles.GetValueOrDefault(name);
    }

    /// <summary>Logs which of the bundles that this bundle needs cannot be loaded. Each missing bundle is logged only once.</summary>
    public void LogMissingDependencies(string name)
    {
        foreach (var needed in GetDependencies(name))
            if (loadErrors.TryGetValue(needed, out var reason) && Bundle.MarkAsMissing(needed))
                Log.Error(reason + " The game goes on without it.");
    }

    /// <summary>Opens the bundle synchronously, without the bundles that it needs. Its users are not counted, and it stays open.</summary>
    public Bundle? OpenBundleSync(string name)
    {
        if (loadedBundles.GetValueOrDefault(name) is { } known)
            return known.AssetBundle;
        var (info, offset) = FindBundleFile(name);
        return info is null ? null : Bundle.Open(info.LocalPath, offset);
    }

    /// <summary>Returns the names of the bundles that this bundle needs; empty if it was never requested.</summary>
    public string[] GetDependencies(string name) => dependencies.GetValueOrDefault(name, []);

    public float GetLoadProgress(string name) => loadedBundles.ContainsKey(name) ? 1 : requests.GetValueOrDefault(name)?.Progress ?? 0;

    /// <summary>Removes a user from the bundle and from all bundles that it needs.</summary>
    public void ReleaseBundle(string name)
    {
        RemoveReference(name);
        foreach (var needed in GetDependencies(name))
            RemoveReference(needed);
    }

    public void CloseBundle(string name)
    {
        if (!loadedBundles.Remove(name, out var bundle))
            return;
        unusedBundles.Remove(bundle);
        bundle.AssetBundle.Unload();
    }

    /// <summary>Closes all bundles except for the named ones and the bundles that these need, and forgets all errors.</summary>
    public void CloseAllExcept(IEnumerable<string> names)
    {
        var kept = names.SelectMany(name => GetDependencies(name).Append(name)).ToHashSet();
        foreach (var name in loadedBundles.Keys)
            if (!kept.Contains(name))
                CloseBundle(name);
        unusedBundles.Clear();
        loadErrors.Clear();
    }

    /// <summary>To be called once in each frame.</summary>
    public void Update()
    {
        foreach (var (name, request) in requests)
            if (request.IsDone)
                FinishRequest(name, request);
        for (var i = unusedBundles.Count - 1; i >= 0; i--)
        {
            if (Time.ScaledSeconds < unusedBundles[i].CloseTime)
                continue;
            var name = unusedBundles[i].Name;
            CloseBundle(name);
            CLog.Log(LogTAG.AssetBundlesDetailed, name + " has been unloaded successfully");
        }
    }

    // Info is null if it is not known where the bundle is stored.
    private static (BundleAssetInfo? Info, int Offset) FindBundleFile(string name)
    {
        var info = FerroxEntry.GetModule<ResourcesModule>().bundleServices?.GetAssetBundleInfo(name);
        var isStored = info is { LocalPath.Length: > 0 };
        var offset = info is { IsEncrypAB: true } ? AppSetting.BundleOffset : 0;
        return (isStored ? info : null, offset);
    }

    private void AddReference(string name)
    {
        // A new request starts without the errors of earlier ones.
        loadErrors.Remove(name);
        if (loadedBundles.TryGetValue(name, out var bundle))
        {
            bundle.ReferenceCount++;
            unusedBundles.Remove(bundle);
        }
        else if (requests.TryGetValue(name, out var request))
            request.ReferenceCount++;
        else
            StartRequest(name);
    }

    private void RemoveReference(string name)
    {
        if (requests.TryGetValue(name, out var request))
        {
            request.ReferenceCount--;
        }
        else if (loadedBundles.TryGetValue(name, out var bundle) && bundle.ReferenceCount > 0)
        {
            bundle.ReferenceCount--;
            if (bundle.ReferenceCount == 0)
                ScheduleClose(bundle);
        }
    }

    private void ScheduleClose(LoadedAssetBundle bundle)
    {
        bundle.CloseTime = Time.ScaledSeconds + Utility.AssetUnloadinterval;
        unusedBundles.Add(bundle);
    }

    private void StartRequest(string name)
    {
        var (info, offset) = FindBundleFile(name);
        if (info is null)
        {
            SetLoadError(name, $"[{name}]本地资源未找到 offset={offset}");
            return;
        }

        var isEnciphered = info.IsEncrypAB && FileCryptoHelper.IsConfigurationBundle(name);
        CLog.Log(LogTAG.AssetBundlesDetailed, (isEnciphered ? "配置表资源加载路径：" : "资源加载路径：") + info.LocalPath);
        if (isEnciphered)
            requests.Add(name, new DecodedBundleLoadRequest(info.LocalPath, info.randomSeed));
        else if (AppSetting.IsDYResMode_Web)
            requests.Add(name, new WebBundleLoadRequest(info.LocalPath));
        else
            requests.Add(name, new FileBundleLoadRequest(info.LocalPath, offset));
    }

    private void FinishRequest(string name, BundleLoadRequest request)
    {
        requests.Remove(name);
        if (request.Bundle is null)
        {
            SetLoadError(name, $"{name} is not a valid asset bundle. {request.Error}");
            return;
        }

        var bundle = new LoadedAssetBundle(name, request.Bundle, request.ReferenceCount);
        loadedBundles.Add(name, bundle);
        if (bundle.ReferenceCount == 0)
            ScheduleClose(bundle);
    }
}
