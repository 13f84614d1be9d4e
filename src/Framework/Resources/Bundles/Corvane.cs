using System.Globalization;

namespace AssetBundles;

/// <summary>Opens bundles with all they need and closes those that nobody uses any more; what came out of them stays with whoever has it.</summary>
public sealed partial class Corvane : Component
{
    private static Corvane? instance;

    private readonly BundleStock stock = new();
    private readonly List<AssetBundleLoadOperation> operations = [];
    private BundleManifest? manifest;

    /// <summary>The variants to choose where a bundle has some, the best first.</summary>
    public static string[] ActiveVariants { get; set; } = [];

    /// <summary>Without it nothing but itself can be loaded.</summary>
    public static BundleManifest? AssetBundleManifestObject
    {
        get => Instance.manifest;
        set => Instance.manifest = value;
    }

    /// <summary>While on, bundles do not notice that their users leave.</summary>
    public static bool CloseAutoUnLoadAssetBundle { get; set; }

    /// <summary>Stands on an object that outlives scenes; made when it is first needed.</summary>
    internal static Corvane Instance => instance.IsAlive() ? instance : instance = Create();

    /// <summary>Makes the object that drives all loads.</summary>
    public static void Initialize() => _ = Instance;

    /// <summary>Reads the manifest, anew if there is one.</summary>
    public static AssetBundleLoadManifestOperation LoadManifest(string bundleName)
    {
        Instance.stock.Close(bundleName);
        Instance.stock.Want(bundleName, []);
        return Begin(new AssetBundleLoadManifestOperation(bundleName));
    }

    /// <summary>As with all loads, whoever gets the bundle gives it back with <see cref="UnloadAssetBundle"/>; one that fails is given back already.</summary>
    public static AssetBundleLoadOperationFull LoadAssetBundleAsync(string bundleName)
    {
        CLog.Log(LogTAG.AssetBundlesDetailed, $"Loading {bundleName} bundle");
        return Begin(new AssetBundleLoadOperationFull(LoadAssetBundle(bundleName)));
    }

    public static AssetBundleLoadAssetOperationFull<T> LoadAssetAsync<T>(string bundleName, string assetName) where T : class
        => Begin(new AssetBundleLoadAssetOperationFull<T>(LoadAssetBundle(bundleName), assetName));

    public static AssetBundleLoadLevelOperation LoadLevelAsync(string bundleName, string levelName, bool isAdditive)
    {
        CLog.Log($"Loading {levelName} from {bundleName} bundle");
        return Begin(new AssetBundleLoadLevelOperation(LoadAssetBundle(bundleName), levelName, isAdditive));
    }

    /// <summary>The bundle, if it and all that it needs are loaded.</summary>
    /// <param name="error">Why it never will be; empty otherwise.</param>
    public static LoadedAssetBundle? GetLoadedAssetBundle(string bundleName, out string error) => Instance.stock.Find(bundleName, out error);

    /// <summary>The variant to load in place of a bundle that has some; every other name stays as it is.</summary>
    public static string RemapVariantName(string bundleName)
    {
        var candidates = (AssetBundleManifestObject?.BundlesWithVariants ?? []).Where(candidate => candidate.Split('.')[0] == bundleName.Split('.')[0]).ToArray();
        if (candidates.Length == 0)
            return bundleName;
        var best = candidates.MinBy(RankOf)!;
        if (RankOf(best) == int.MaxValue)
            Log.Warning("Ambigious asset bundle variant chosen because there was no matching active variant: " + best);
        return best;

        static int RankOf(string candidate) => Array.IndexOf(ActiveVariants, candidate.Split('.').ElementAtOrDefault(1)) is >= 0 and var rank ? rank : int.MaxValue;
    }

    /// <summary>One user less for the bundle and all that it needs; without any, a bundle is closed after <see cref="Utility.AssetUnloadinterval"/>.</summary>
    public static void UnloadAssetBundle(string bundleName)
    {
        if (!CloseAutoUnLoadAssetBundle)
            Instance.stock.Release(bundleName);
    }

    /// <summary>Closes the bundle whoever uses it, but for loads underway, which would wait for ever.</summary>
    public static void ForceUnloadAssetBundle(string bundleName)
    {
        if (!Instance.operations.Exists(operation => operation.BundleName == bundleName || Instance.stock.NeedsOf(operation.BundleName).Contains(bundleName)))
            Instance.stock.Close(bundleName);
    }

    /// <summary>Closes all bundles but the named ones, the manifest, those that loads underway wait for, and what they need.</summary>
    /// <param name="keep">Gets the manifest's name added.</param>
    public static void UnloadAllExcept(List<string> keep)
    {
        keep.Add(AppSetting.MineGameName);
        // Those that are over must learn of it before their errors are forgotten.
        Instance.AdvanceOperations();
        Instance.stock.CloseAllExcept(keep.Concat(Instance.operations.Select(static operation => operation.BundleName)));
        Bundle.ReleaseUnusedAssets();
    }

    /// <summary>Closes all bundles; loads underway end with nothing.</summary>
    public static void Shutdown()
    {
        foreach (var operation in Instance.operations)
            operation.End();
        Instance.SceneObject.Destroy();
        CloseAutoUnLoadAssetBundle = false;
        Bundle.UnloadAll();
        Bundle.ReleaseUnusedAssets();
    }

    public static DebugReport GetDebugReport()
    {
        var stock = Instance.stock;
        return new DebugReport
        {
            FrameCount = Time.Frame,
            BundleCount = stock.Loaded.Count,
            ProviderInfos = [.. stock.Loaded.Select(Describe)],
        };

        DebugProviderInfo Describe(LoadedAssetBundle bundle)
        {
            var needs = stock.NeedsOf(bundle.Name);
            return new DebugProviderInfo
            {
                BundleName = bundle.Name,
                SpawnTime = bundle.SpawnTime.ToString(CultureInfo.InvariantCulture),
                RefCount = bundle.ReferencedCount,
                DependCount = needs.Length,
                DependBundleInfos = [.. needs.Select(DescribeNeeded)],
            };
        }

        DependBundle DescribeNeeded(string name)
        {
            var bundle = stock.Find(name, out _);
            return new DependBundle { BundleName = name, RefCount = bundle?.ReferencedCount ?? 0, Status = bundle is null ? DependBundle.NotLoaded : 0 };
        }
    }

    /// <inheritdoc cref="BundleStock.OpenNow"/>
    internal static Bundle? OpenNow(string bundleName) => Instance.stock.OpenNow(RemapVariantName(bundleName));

    internal static void TellMissingNeeds(string bundleName) => Instance.stock.TellMissingNeeds(bundleName);

    internal static float ProgressOf(string bundleName) => Instance.stock.ProgressOf(bundleName);

    protected override void OnFrame()
    {
        stock.Advance();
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
            Instance.stock.Want(name, Array.ConvertAll(manifest.GetAllDependencies(name), RemapVariantName));
        else
            Instance.stock.Refuse(name, "Please initialize AssetBundleManifest by calling Corvane.Initialize()");
        return name;
    }

    private static T Begin<T>(T operation) where T : AssetBundleLoadOperation
    {
        Instance.operations.Add(operation);
        return operation;
    }

    private void AdvanceOperations() => operations.RemoveAll(static operation => !operation.WaitsForBundle());
}
