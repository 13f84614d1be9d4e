namespace AssetBundles;

/// <summary>The open bundles and those on their way in, each with the count of its users.</summary>
internal sealed class BundleStock
{
    private const string TemplateEnding = ".prefab" + AppSetting.ExtName;

    private readonly Dictionary<string, LoadedAssetBundle> loaded = [];
    private readonly List<LoadedAssetBundle> unused = [];
    private readonly Dictionary<string, BundleLoadRequest> requests = [];
    private readonly Dictionary<string, string> errors = [];
    private readonly Dictionary<string, string[]> needs = [];

    public IReadOnlyCollection<LoadedAssetBundle> Loaded => loaded.Values;

    /// <summary>Adds a user to the bundle and to all that it needs, and opens what is not there. Those who ask while the bundle comes count as one.</summary>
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

    /// <summary>The bundle cannot be loaded until it is wanted anew.</summary>
    public void Refuse(string name, string error) => errors[name] = error;

    /// <summary>The bundle, if it is there and nothing that it needs is still on its way.</summary>
    /// <param name="error">Why it never will be; empty otherwise.</param>
    public LoadedAssetBundle? Find(string name, out string error)
    {
        error = errors.GetValueOrDefault(name, "");
        var isWaiting = false;
        foreach (var needed in NeedsOf(name))
        {
            isWaiting |= requests.ContainsKey(needed);
            // A window can do without its pictures, but not without the templates that it is made of.
            if (needed.EndsWith(TemplateEnding, StringComparison.Ordinal) && errors.TryGetValue(needed, out var reason))
                error = reason;
        }

        return isWaiting || error.Length > 0 ? null : loaded.GetValueOrDefault(name);
    }

    /// <summary>Tells the log, once each, of what the bundle needs and cannot have.</summary>
    public void TellMissingNeeds(string name)
    {
        foreach (var needed in NeedsOf(name))
            if (errors.TryGetValue(needed, out var reason) && Bundle.GoWithout(needed))
                Log.Error(reason + " The game goes on without it.");
    }

    /// <summary>The bundle alone, read before this returns. It gets no user, and stays open as what the engine opens by itself.</summary>
    public Bundle? OpenNow(string name)
    {
        if (loaded.GetValueOrDefault(name) is { } known)
            return known.AssetBundle;
        var (info, offset) = FindFile(name);
        return info is null ? null : Bundle.Open(info.LocalPath, offset);
    }

    /// <summary>None for a bundle that nobody has wanted.</summary>
    public string[] NeedsOf(string name) => needs.GetValueOrDefault(name, []);

    public float ProgressOf(string name) => loaded.ContainsKey(name) ? 1 : requests.GetValueOrDefault(name)?.Progress ?? 0;

    /// <summary>One user less for the bundle and all that it needs.</summary>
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

    /// <summary>Closes all but these and what they need, and forgets what went wrong.</summary>
    public void CloseAllExcept(IEnumerable<string> names)
    {
        var kept = names.SelectMany(name => NeedsOf(name).Append(name)).ToHashSet();
        foreach (var name in loaded.Keys)
            if (!kept.Contains(name))
                Close(name);
        unused.Clear();
        errors.Clear();
    }

    /// <summary>Once a frame.</summary>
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

    // None when nobody knows where the bundle is stored.
    private static (BundleAssetInfo? Info, int Offset) FindFile(string name)
    {
        var info = FerroxEntry.GetModule<ResourcesModule>().bundleServices?.GetAssetBundleInfo(name);
        return (info is { LocalPath.Length: > 0 } ? info : null, info is { IsEncrypAB: true } ? AppSetting.BundleOffset : 0);
    }

    private void AddUser(string name)
    {
        // What went wrong before does not count for those who ask anew.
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
            request.ReferencedCount--;
        else if (loaded.TryGetValue(name, out var bundle) && bundle.ReferencedCount > 0 && --bundle.ReferencedCount == 0)
            Retire(bundle);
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
        requests.Add(name, isEnciphered ? new DecodedBundleLoadRequest(info.LocalPath, info.randomSeed)
            : AppSetting.IsDYResMode_Web ? new WebBundleLoadRequest(info.LocalPath)
            : new FileBundleLoadRequest(info.LocalPath, offset));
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
