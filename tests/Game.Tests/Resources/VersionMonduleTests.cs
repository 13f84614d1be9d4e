/*
 * Starts the version module against different bundle lists on disk and checks whether it reports
 * itself ready and which bundle paths ResourcesModule then gives. Each test prepares settings or
 * files, calls StartModule, and reads readyCount, BundleServices and the logged errors. These add
 * up over the starts within one test, so the order of the starts matters. Every test has its own
 * content folder, which is deleted after the game has been disposed.
 */
namespace Pavik.Game.Tests;

public sealed class VersionMonduleTests : IDisposable
{
    private const string FileList = "7|data\nui/a.strova3d|a1|00|10\n";

    private readonly string contentFolder = Directory.CreateTempSubdirectory("pavik").FullName;
    private readonly GameRun game;
    private int readyCount;

    public VersionMonduleTests()
    {
        game = new GameRun(new RuntimeOptions { ContentFolder = contentFolder });
        AppSetting.MineGameName = "Some";
    }

    private static IBundleServices? BundleServices => FerroxEntry.GetModule<ResourcesModule>().bundleServices;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(contentFolder, recursive: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheShippedBundleListIsCachedAfterItsFirstRead(bool isEnciphered)
    {
        AppSetting.IsReleaseAB = isEnciphered;
        StartModule();
        // Without a list on disk the ready callback is not called and no bundle services exist;
        // the only sign is one logged error.
        Assert.Equal((0, null), (readyCount, BundleServices));
        Assert.Single(game.Errors, line => line.Contains("加载ABFileStreaming错误："));

        WriteFileList(AppSetting.StreamingAssetsPath, isEnciphered);
        StartModule();
        Assert.Equal((1, AppSetting.StreamingAssetsPath + "a1"), (readyCount, BundleServices!.GetAssetBundleInfo("ui/a.strova3d").LocalPath));
        StartModule();
        Assert.Equal(2, readyCount);

        var known = BundleServices;
        // The file is gone and the modules are shut down, so the third start can only succeed from
        // the list kept in memory. Getting the same object back proves that.
        File.Delete(AppSetting.StreamingAssetsPath + AppSetting.ABFiles);
        FerroxEntry.Shutdown();
        StartModule();
        Assert.Equal(3, readyCount);
        Assert.Same(known, BundleServices);
        Assert.Single(game.Errors);
    }

    [Theory]
    [InlineData(GPAssetPackType.InstallTime, "assets/pack", true)]
    [InlineData(GPAssetPackType.Ondemand, "", false)]
    public void AnAssetPackUsesItsOwnBundleList(GPAssetPackType kind, string path, bool isInApp)
    {
        var folder = contentFolder + "/pack";
        // The second row repeats the name without a pack type. The expectations below hold only if
        // it does not displace the first row.
        File.WriteAllText(
            Path.Combine(contentFolder, GameConst.GameInfoFileName),
            $$"""[{"GameName":"Some","GPAssetPackType":{{(int)kind}}},{"GameName":"Some"}]""");
        StartModule();
        Assert.Contains("谷歌资源未下载完成", Assert.Single(game.Errors));
        Assert.Contains("showToast(警告：谷歌资源未下载完成)", game.Platform.Calls);

        // An install-time pack answers with a path inside the app and an on-demand pack with a
        // real folder. Both must lead to the same place: "assets/pack" becomes "pack" below the
        // content folder, so the bundle is expected at folder + "/a1" in either case.
        game.Platform.Answers["getGoogleAssetPath"] = path.Length > 0 ? path : folder;
        StartModule();
        // Looks at the last error, since the one from the first start is still in the list.
        Assert.Contains("谷歌资源abfile文件为空", game.Errors[^1]);

        WriteFileList(folder + "/", isEnciphered: true);
        StartModule();
        Assert.Equal(1, readyCount);
        var info = BundleServices!.GetAssetBundleInfo("ui/a.strova3d");
        Assert.Equal((folder + "/a1", isInApp), (info.LocalPath, info.isInApp));
    }

    [Fact]
    public void ThePackageLoaderNeedsNoBundleList()
    {
        AppSetting.UseNewRes = true;
        // No frames are run here, so the ready callback must come from within Initialize itself.
        FerroxEntry.Initialize(FerroxEntry.GetModule<VersionMondule>(), () => readyCount++);
        Assert.Equal((1, null), (readyCount, BundleServices));
    }

    private static void WriteFileList(string folder, bool isEnciphered)
    {
        Directory.CreateDirectory(folder);
        if (isEnciphered)
            FileManager.Instance.SaveFileByEncrypt(folder + AppSetting.ABFiles, FileList);
        else
            File.WriteAllText(folder + AppSetting.ABFiles, FileList);
    }

    private void StartModule()
    {
        // Reading the list may take several frames, so 60 are run before the caller looks at
        // readyCount. The callback adds one for each start that succeeds.
        FerroxEntry.Initialize(FerroxEntry.GetModule<VersionMondule>(), () => readyCount++);
        game.RunFrames(60);
    }
}
