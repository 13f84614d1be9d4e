namespace AssetBundles;

/// <summary>All open and loading bundles, with the number of users of each.</summary>
internal sealed class BundleStock
{
    private const string TemplateEnding = ".prefab" + AppSetting.ExtName;

    private readonly Dictionary<string, LoadedAssetBundle> loaded = [];
    private readonly List<LoadedAssetBundle> unused = [];
    private readonly Dictionary<string, BundleLoadRequest> requests = [];
    private readonly Dictionary<string, string> errors = [];
    private readonly Dictionary<string, string[]> needs = [];

    public IReadOnlyCollection<LoadedAssetBundle> Loaded => loaded.Values;

    /// <summary>Adds a user to the bundle and to all bundles that it needs, and opens those that are not open yet. All requests that come while the bundle is loading count as one user.</summary>
    public void Want(string name, string[] needed)
    {
        if (requests.GetValueOrDefault(name) is { IsAskedFor: true })
            return;
        needs[name] = needed;
        AddUser(name);
        var request = requests.GetValueOrDefault(name);
        request?.IsAskedFor = true;
        foreach (var other in needed)
        {
            if (request is not null)
                CLog.Log(LogTAG.AssetBundlesDetailed, $"加载资源包[{name}]的依赖资源[{other}]");
            AddUser(other);
        }
    }

    /// <summary>Notes that the bundle cannot be loaded. The next request for it tries again.</summary>
    public void Refuse(string name, string error) => errors[name] = error;

    /// <summary>Returns the bundle, if it is open and no bundle that it needs is still loading.</summary>
    /// <param name="error">The reason if the bundle cannot be opened; otherwise empty.</param>
    public LoadedAssetBundle? Find(string name, out string error)
    {
        error = errors.GetValueOrDefault(name, "");
        var isWaiting = false;
        foreach (var needed in NeedsOf(name))
        {
            isWaiting |= requests.ContainsKey(needed);
            // A missing template is an error, because no window can be built without its template. Missing pictures are not, because windows also open without them.
            if (needed.EndsWith(TemplateEnding, StringComparison.Ordinal) && errors.TryGetValue(needed, out var reason))
                error = reason;
        }

        return isWaiting || error.Length > 0 ? null : loaded.GetValueOrDefault(name);
    }

    /// <summary>Logs which of the bundles that this bundle needs cannot be loaded. Each missing bundle is logged only once.</summary>
    public void TellMissingNeeds(string name)
    {
        foreach (var needed in NeedsOf(name))
            if (errors.TryGetValue(needed, out var reason) && Bundle.GoWithout(needed))
                Log.Error(reason + " The game goes on without it.");
    }

    /// <summary>Opens the bundle synchronously, without the bundles that it needs. The users of a bundle that was opened in this way are not counted, and the bundle stays open.</summary>
    public Bundle? OpenNow(string name)
    {
        if (loaded.GetValueOrDefault(name) is { } known)
            return known.AssetBundle;
        var (info, offset) = FindFile(name);
        return info is null ? null : Bundle.Open(info.LocalPath, offset);
    }

    /// <summary>Returns the names of the bundles that this bundle needs; empty if it was never requested.</summary>
    public string[] NeedsOf(string name) => needs.GetValueOrDefault(name, []);

    public float ProgressOf(string name) => loaded.ContainsKey(name) ? 1 : requests.GetValueOrDefault(name)?.Progress ?? 0;

    /// <summary>Removes a user from the bundle and from all bundles that it needs.</summary>
    public void Release(string name)
    {
        RemoveUser(name);
        foreach (var needed in NeedsOf(name))
            RemoveUser(needed);
    }

    public void Close(string name)
    {
        if (!loaded.Remove(name, out var bundle))
            return;
        unused.Remove(bundle);
        bundle.AssetBundle.Unload();
    }

    /// <summary>Closes all bundles except for the named ones and the bundles that these need, and forgets all errors.</summary>
    public void CloseAllExcept(IEnumerable<string> names)
    {
        var kept = names.SelectMany(name => NeedsOf(name).Append(name)).ToHashSet();
        foreach (var name in loaded.Keys)
            if (!kept.Contains(name))
                Close(name);
        unused.Clear();
        errors.Clear();
    }

    /// <summary>To be called once in each frame.</summary>
    public void Advance()
    {
        foreach (var (name, request) in requests)
            if (request.IsDone)
                TakeIn(name, request);
        for (var i = unused.Count - 1; i >= 0; i--)
        {
            if (Time.Now < unused[i].CloseTime)
                continue;
            var name = unused[i].Name;
            Close(name);
            CLog.Log(LogTAG.AssetBundlesDetailed, name + " has been unloaded successfully");
        }
    }

    // Info is null if it is not known where the bundle is stored.
    private static (BundleAssetInfo? Info, int Offset) FindFile(string name)
    {
        var info = FerroxEntry.GetModule<ResourcesModule>().bundleServices?.GetAssetBundleInfo(name);
        var isStored = info is { LocalPath.Length: > 0 };
        var offset = info is { IsEncrypAB: true } ? AppSetting.BundleOffset : 0;
        return (isStored ? info : null, offset);
    }

    private void AddUser(string name)
    {
        // A new request starts without the errors of earlier ones.
        errors.Remove(name);
        if (loaded.TryGetValue(name, out var bundle))
        {
            bundle.ReferencedCount++;
            unused.Remove(bundle);
        }
        else if (requests.TryGetValue(name, out var request))
            request.ReferencedCount++;
        else
            Open(name);
    }

    private void RemoveUser(string name)
    {
        if (requests.TryGetValue(name, out var request))
        {
            request.ReferencedCount--;
        }
        else if (loaded.TryGetValue(name, out var bundle) && bundle.ReferencedCount > 0)
        {
            bundle.ReferencedCount--;
            if (bundle.ReferencedCount == 0)
                Retire(bundle);
        }
    }

    private void Retire(LoadedAssetBundle bundle)
    {
        bundle.CloseTime = Time.Now + Utility.AssetUnloadinterval;
        unused.Add(bundle);
    }

    private void Open(string name)
    {
        var (info, offset) = FindFile(name);
        if (info is null)
        {
            Refuse(name, $"[{name}]本地资源未找到 offset={offset}");
            return;
        }

        var isEnciphered = info.IsEncrypAB && FileCryptoHelper.IsConfiguration(name);
        CLog.Log(LogTAG.AssetBundlesDetailed, (isEnciphered ? "配置表资源加载路径：" : "资源加载路径：") + info.LocalPath);
        if (isEnciphered)
            requests.Add(name, new DecodedBundleLoadRequest(info.LocalPath, info.randomSeed));
        else if (AppSetting.IsDYResMode_Web)
            requests.Add(name, new WebBundleLoadRequest(info.LocalPath));
        else
            requests.Add(name, new FileBundleLoadRequest(info.LocalPath, offset));
    }

    private void TakeIn(string name, BundleLoadRequest request)
    {
        requests.Remove(name);
        if (request.Bundle is null)
        {
            Refuse(name, $"{name} is not a valid asset bundle. {request.Error}");
            return;
        }

        var bundle = new LoadedAssetBundle(name, request.Bundle, request.ReferencedCount);
        loaded.Add(name, bundle);
        if (bundle.ReferencedCount == 0)
            Retire(bundle);
    }
}
