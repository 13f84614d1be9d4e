namespace Pavik.Game.Tests;

public sealed class VersionMonduleTests : IDisposable
{
    private const string FileList = "7|data\nui/a.strova3d|a1|00|10\n";

    private readonly string contentFolder = Directory.CreateTempSubdirectory("pavik").FullName;
    private readonly GameRun run;
    private int readyCount;

    public VersionMonduleTests()
    {
        run = new GameRun(new RuntimeOptions { ContentFolder = contentFolder });
        AppSetting.MineGameName = "Some";
    }

    private static IBundleServices? Services => FerroxEntry.GetModule<ResourcesModule>().bundleServices;

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(contentFolder, recursive: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheShippedBundleListIsCachedAfterItsFirstRead(bool isEnciphered)
    {
        AppSetting.IsReleaseAB = isEnciphered;
        Start();
        Assert.Equal((0, null), (readyCount, Services));
        Assert.Single(run.Errors, line => line.Contains("加载ABFileStreaming错误："));

        WriteFileList(AppSetting.StreamingAssetsPath, isEnciphered);
        Start();
        Assert.Equal((1, AppSetting.StreamingAssetsPath + "a1"), (readyCount, Services!.GetAssetBundleInfo("ui/a.strova3d").LocalPath));
        Start();
        Assert.Equal(2, readyCount);

        var known = Services;
        File.Delete(AppSetting.StreamingAssetsPath + AppSetting.ABFiles);
        FerroxEntry.Shutdown();
        Start();
        Assert.Equal(3, readyCount);
        Assert.Same(known, Services);
        Assert.Single(run.Errors);
    }

    [Theory]
    [InlineData(GPAssetPackType.InstallTime, "assets/pack", true)]
    [InlineData(GPAssetPackType.Ondemand, "", false)]
    public void AnAssetPackUsesItsOwnBundleList(GPAssetPackType kind, string path, bool isInApp)
    {
        var folder = contentFolder + "/pack";
        File.WriteAllText(
            Path.Combine(contentFolder, GameConst.GameInfoFileName),
            $$"""[{"GameName":"Some","GPAssetPackType":{{(int)kind}}},{"GameName":"Some"}]""");
        Start();
        Assert.Contains("谷歌资源未下载完成", Assert.Single(run.Errors));
        Assert.Contains("showToast(警告：谷歌资源未下载完成)", run.Platform.Calls);

        run.Platform.Answers["getGoogleAssetPath"] = path.Length > 0 ? path : folder;
        Start();
        Assert.Contains("谷歌资源abfile文件为空", run.Errors[^1]);

        WriteFileList(folder + "/", isEnciphered: true);
        Start();
        Assert.Equal(1, readyCount);
        var info = Services!.GetAssetBundleInfo("ui/a.strova3d");
        Assert.Equal((folder + "/a1", isInApp), (info.LocalPath, info.isInApp));
    }

    [Fact]
    public void ThePackageLoaderNeedsNoBundleList()
    {
        AppSetting.UseNewRes = true;
        FerroxEntry.Initialize(FerroxEntry.GetModule<VersionMondule>(), () => readyCount++);
        Assert.Equal((1, null), (readyCount, Services));
    }

    private static void WriteFileList(string folder, bool isEnciphered)
    {
        Directory.CreateDirectory(folder);
        if (isEnciphered)
            FileManager.Instance.SaveFileByEncrypt(folder + AppSetting.ABFiles, FileList);
        else
            File.WriteAllText(folder + AppSetting.ABFiles, FileList);
    }

    private void Start()
    {
        FerroxEntry.Initialize(FerroxEntry.GetModule<VersionMondule>(), () => readyCount++);
        run.RunFrames(60);
    }
}
