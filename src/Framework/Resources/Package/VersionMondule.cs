using System.Collections;

namespace Ferrox;

/// <summary>Reads the list of the game's bundles, which every later load needs. This module starts before all others.</summary>
/// <remarks>Without a list nothing can be loaded, and the program ends.</remarks>
public sealed class VersionMondule : FerroxModule
{
    private const float PackReadDelaySeconds = 0.5f;

    // The bundle lists by game. Static, so that a game that starts again does not have to read its list again.
    private static Dictionary<string, StreamingBundleServices>? servicesByGame;

    public override int Priority => ModulePriority.VersionMondule;

    public override void Init(object[] args)
    {
        if (IsInitialized || AppSetting.UseNewRes)
            FinishInit();
        else
            UpdateManager.Instance.StartRoutine(ReadBundleList());
    }

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown() => IsInitialized = false;

    private IEnumerator ReadBundleList()
    {
        yield return KeywordEncryption.LoadKeywords();
        yield return AppSetting.LoadProjectSetting();
        yield return SDKToolManager.Instance.AwaitLoadGameInfo();
        var game = AppSetting.MineGameName;
        var packKind = SDKToolManager.Instance.GetGameAssetType(game);
        if (packKind != GPAssetPackType.Disable)
        {
            CLog.FrameworkLog("资源进行了谷歌资源分包");
            yield return Wait.Seconds(PackReadDelaySeconds);
            yield return ReadPackBundleList(game, packKind);
            yield break;
        }

        yield return null;
        if (servicesByGame?.GetValueOrDefault(game) is { } known)
            SetBundleServicesAndFinishInit(known);
        else
            yield return ReadStreamingBundleList(game);
    }

    private IEnumerator ReadPackBundleList(string game, GPAssetPackType packKind)
    {
        var path = SDKToolManager.Instance.GetGoogleAssetPath(game);
        if (string.IsNullOrEmpty(path))
        {
            CLog.Error("谷歌资源未下载完成");
            SDKToolManager.Instance.ShowToast("警告：谷歌资源未下载完成");
            yield break;
        }

        var list = "";
        if (packKind == GPAssetPackType.InstallTime)
        {
            path = path.Replace("assets", AppSetting.StreamingAssetsFolder);
            var address = $"{path}/{AppSetting.ABFiles}";
            CLog.FrameworkLog("开始加载谷歌分包资源abfile文件:" + address);
            var request = new Pavik.Engine.WebRequest(address).Start();
            yield return request;
            if (request.Error.Length > 0)
                CLog.Error("加载谷歌资源abfile错误：" + request.Error);
            else
                list = FileManager.Instance.DecryptString(request.ResponseBytes);
        }
        else
        {
            var file = $"{path}/{AppSetting.ABFiles}";
            CLog.FrameworkLog("开始读取abfile文件Ondemand:" + file);
            list = FileManager.Instance.ReadFilByEncrypt(file);
        }

        if (list.Length == 0)
            CLog.Error("谷歌资源abfile文件为空");
        else
            SetBundleServicesAndFinishInit(new AssetPackBundleServices(list, path, (int)packKind));
    }

    private IEnumerator ReadStreamingBundleList(string game)
    {
        foreach (var (name, file) in AppSetting.DynamicABFileList)
            CLog.Log($"gameName[{name}] abfile[{file}]");
        var address = AppSetting.StreamingAssetsURL + GetBundleListFileName(game);
        CLog.ReleaseLog("StreamingABFiles" + address);
        var request = new Pavik.Engine.WebRequest(address).Start();
        yield return request;
        if (request.Error.Length > 0)
        {
            CLog.Error("加载ABFileStreaming错误：" + request.Error);
            ExitBecauseBundleListMissing(address);
            yield break;
        }

        CLog.ReleaseLog(AppSetting.IsReleaseAB ? "ABFileStreaming正式：" : "ABFileStreaming测试：");
        var services = new StreamingBundleServices();
        services.ReadStreamingPatchManifest(AppSetting.IsReleaseAB ? FileManager.Instance.DecryptString(request.ResponseBytes) : request.ResponseText);
        if (services.IsEmpty)
        {
            ExitBecauseBundleListMissing(address);
            yield break;
        }

        if (!(servicesByGame ??= []).TryAdd(game, services))
            CLog.Warning("已经缓存了ABFile文件，又重新加载了一遍");
        SetBundleServicesAndFinishInit(services);
    }

    private static void ExitBecauseBundleListMissing(string address) => RequiredContent.ExitBecauseMissing($"the list of its bundles, '{address}'");

    // The server of a mini-game has several lists, and AppSetting says which one to read.
    private static string GetBundleListFileName(string game)
    {
        if (!AppSetting.IsDYResMode_Web)
            return AppSetting.ABFiles;
        if (AppSetting.DynamicABFileList.TryGetValue(game, out var own))
        {
            CLog.Log("DynamicABFileList=" + own);
            return own;
        }

        if (AppSetting.DynamicABFile.Length == 0)
            return AppSetting.ABFiles;
        CLog.Log("DynamicABFile=" + AppSetting.DynamicABFile);
        return AppSetting.DynamicABFile;
    }

    private void SetBundleServicesAndFinishInit(IBundleServices services)
    {
        FerroxEntry.GetModule<ResourcesModule>().bundleServices = services;
        CLog.FrameworkLog("初始化VersionMondule完成");
        FinishInit();
    }
}
