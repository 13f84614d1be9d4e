using System.Globalization;

namespace AssetBundles;

/// <summary>Opens bundles together with all bundles that they need, and closes unused ones. Assets that objects still use stay in memory.</summary>
public sealed partial class Corvane : Component
{
    private static Corvane? instance;

    private readonly BundleCache bundleCache = new();
    private readonly List<AssetBundleLoadOperation> waitingOperations = [];
    private BundleManifest? manifest;

    /// <summary>The variants that are chosen for bundles with variants, the preferred one first.</summary>
    public static string[] ActiveVariants { get; set; } = [];

    /// <summary>The list of which bundles need which others. No other bundle can be loaded before it.</summary>
    public static BundleManifest? AssetBundleManifestObject
    {
        get => Instance.manifest;
        set => Instance.manifest = value;
    }

    /// <summary>While this is set, <see cref="UnloadAssetBundle"/> does nothing, so that bundles without users stay open.</summary>
    public static bool CloseAutoUnLoadAssetBundle { get; set; }

    /// <summary>The component, on an object that outlives scenes. It is created when it is first needed.</summary>
    internal static Corvane Instance => instance.IsAlive() ? instance : instance = Create();

    /// <summary>Creates the component that updates all loads.</summary>
    public static void Initialize() => _ = Instance;

    /// <summary>Reads the manifest, even if there already is one.</summary>
    public static AssetBundleLoadManifestOperation LoadManifest(string bundleName)
    {
        Instance.bundleCache.CloseBundle(bundleName);
        Instance.bundleCache.RequestBundle(bundleName, []);
        return StartOperation(new AssetBundleLoadManifestOperation(bundleName));
    }

    /// <summary>Loads a bundle. As after all loads, the caller has to release it with <see cref="UnloadAssetBundle"/>, unless the load has failed.</summary>
    public static AssetBundleLoadOperationFull LoadAssetBundleAsync(string bundleName)
    {
        CLog.Log(LogTAG.AssetBundlesDetailed, $"Loading {bundleName} bundle");
        return StartOperation(new AssetBundleLoadOperationFull(LoadAssetBundle(bundleName)));
    }

    public static AssetBundleLoadAssetOperationFull<T> LoadAssetAsync<T>(string bundleName, string assetName) where T : class
        => StartOperation(new AssetBundleLoadAssetOperationFull<T>(LoadAssetBundle(bundleName), assetName));

    public static AssetBundleLoadLevelOperation LoadLevelAsync(string bundleName, string levelName, bool isAdditive)
    {
        CLog.Log($"Loading {levelName} from {bundleName} bundle");
        return StartOperation(new AssetBundleLoadLevelOperation(LoadAssetBundle(bundleName), levelName, isAdditive));
    }

    /// <summary>Returns the bundle, if it and all bundles that it needs are open.</summary>
    /// <param name="error">The reason if the bundle cannot be opened; otherwise empty.</param>
    public static LoadedAssetBundle? GetLoadedAssetBundle(string bundleName, out string error) => Instance.bundleCache.FindReadyBundle(bundleName, out error);

    /// <summary>Returns the name of the variant that is loaded in place of this bundle, or the same name if it has no variants.</summary>
    public static string RemapVariantName(string bundleName)
    {
        var variants = AssetBundleManifestObject?.VariantBundleNames ?? [];
        var candidates = variants.Where(variant => variant.Split('.')[0] == bundleName.Split('.')[0]).ToArray();
        if (candidates.Length == 0)
            return bundleName;
        var best = candidates.MinBy(GetVariantRank)!;
        if (GetVariantRank(best) == int.MaxValue)
            Log.Warning("Ambigious asset bundle variant chosen because there was no matching active variant: " + best);
        return best;

        static int GetVariantRank(string candidate)
        {
            var rank = Array.IndexOf(ActiveVariants, candidate.Split('.').ElementAtOrDefault(1));
            return rank >= 0 ? rank : int.MaxValue;
        }
    }

    /// <summary>
    /// Removes a user from the bundle and from all bundles that it needs.
    /// A bundle without users is closed after <see cref="Utility.AssetUnloadinterval"/>.
    /// </summary>
    public static void UnloadAssetBundle(string bundleName)
    {
        if (!CloseAutoUnLoadAssetBundle)
            Instance.bundleCache.ReleaseBundle(bundleName);
    }

    /// <summary>Closes the bundle even if it is in use, but not if a running load needs it, because that load would wait for ever.</summary>
    public static void ForceUnloadAssetBundle(string bundleName)
    {
        var isNeeded = Instance.waitingOperations.Exists(operation
            => operation.BundleName == bundleName || Instance.bundleCache.GetDependencies(operation.BundleName).Contains(bundleName));
        if (!isNeeded)
            Instance.bundleCache.CloseBundle(bundleName);
    }

    /// <summary>Closes all bundles except for the named ones, the manifest, those for which a load waits, and all that one of these needs.</summary>
    /// <param name="keep">The names of the bundles to keep. The manifest's name is added to this list.</param>
    public static void UnloadAllExcept(List<string> keep)
    {
        keep.Add(AppSetting.MineGameName);
        // Operations whose bundle has failed must read the error before CloseAllExcept clears all errors.
        Instance.AdvanceOperations();
        Instance.bundleCache.CloseAllExcept(keep.Concat(Instance.waitingOperations.Select(static operation => operation.BundleName)));
        Bundle.ReleaseUnusedAssets();
    }

    /// <summary>Closes all bundles. Running loads end without a result.</summary>
    public static void Shutdown()
    {
        foreach (var operation in Instance.waitingOperations)
            operation.EndWithoutResult();
        Instance.SceneObject.Destroy();
        CloseAutoUnLoadAssetBundle = false;
        Bundle.UnloadAll();
        Bundle.ReleaseUnusedAssets();
    }

    public static DebugReport GetDebugReport()
    {
        var bundles = Instance.bundleCache;
        return new DebugReport
        {
            FrameCount = Time.FrameNumber,
            BundleCount = bundles.LoadedBundles.Count,
            ProviderInfos = [.. bundles.LoadedBundles.Select(DescribeBundle)],
        };

        DebugProviderInfo DescribeBundle(LoadedAssetBundle bundle)
        {
            var dependencies = bundles.GetDependencies(bundle.Name);
            return new DebugProviderInfo
            {
                BundleName = bundle.Name,
                SpawnTime = bundle.SpawnTime.ToString(CultureInfo.InvariantCulture),
                RefCount = bundle.ReferenceCount,
                DependCount = dependencies.Length,
                DependBundleInfos = [.. dependencies.Select(DescribeDependency)],
            };
        }

        DependBundle DescribeDependency(string name)
        {
            var bundle = bundles.FindReadyBundle(name, out _);
            return new DependBundle { BundleName = name, RefCount = bundle?.ReferenceCount ?? 0, Status = bundle is null ? DependBundle.NotLoadedStatus : 0 };
        }
    }

    /// <inheritdoc cref="BundleCache.OpenBundleSync"/>
    internal static Bundle? OpenBundleSync(string bundleName) => Instance.bundleCache.OpenBundleSync(RemapVariantName(bundleName));

    internal static void LogMissingDependencies(string bundleName) => Instance.bundleCache.LogMissingDependencies(bundleName);

    internal static float GetBundleLoadProgress(string bundleName) => Instance.bundleCache.GetLoadProgress(bundleName);

    protected override void OnFrame()
    {
        bundleCache.Update();
        AdvanceOperations();
    }

    private static Corvane Create()
    {
        var created = Helper.CreateHelper<Corvane>();
        Runtime.Current.Scenes.KeepAlive(created.SceneObject);
        return created;
    }

    private static string LoadAssetBundle(string bundleName)
    {
        var name = RemapVariantName(bundleName);
        if (AssetBundleManifestObject is { } manifest)
            Instance.bundleCache.RequestBundle(name, Array.ConvertAll(manifest.GetAllDependencies(name), RemapVariantName));
        else
            Instance.bundleCache.SetLoadError(name, "Please initialize AssetBundleManifest by calling Corvane.Initialize()");
        return name;
    }

    private static T StartOperation<T>(T operation) where T : AssetBundleLoadOperation
    {
        Instance.waitingOperations.Add(operation);
        return operation;
    }

    private void AdvanceOperations() => waitingOperations.RemoveAll(static operation => !operation.StartOrContinueWaiting());
}
