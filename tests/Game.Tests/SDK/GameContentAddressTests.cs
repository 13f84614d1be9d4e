namespace Pavik.Game.Tests;

public sealed class GameContentAddressTests : IDisposable
{
    private readonly string content = Directory.CreateTempSubdirectory("pavik").FullName;
    private readonly GameRun run;

    public GameContentAddressTests()
    {
        File.WriteAllText(Path.Combine(content, "GADConfig"), """[{"GameName":"big","GPAssetPackType":3},{"GameName":"big"},{"GameName":"small"}]""");
        run = new GameRun(new RuntimeOptions { ContentFolder = content });
    }

    private static SDKToolManager Tools => SDKToolManager.Instance;

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(content, recursive: true);
    }

    [Theory]
    [InlineData(7, CdnType.Old, "cdn-xjp")]
    [InlineData(100, CdnType.New, "cdn-hz")]
    [InlineData(100, CdnType.Old, "cdn-cn")]
    [InlineData(100, (CdnType)9, null)]
    public void TheContentServerDependsOnTheCountry(int country, CdnType type, string? expected)
    {
        run.Platform.Answers["getLocaleCountryCode"] = country;
        Tools.GetGameCDNDomainStatic_Override(type);
        Assert.Equal(expected is null ? [] : [$"getGameCDNDomainStatic({expected})"], run.Platform.Calls.Where(static call => call.Contains("CDN")));
    }

    [Theory]
    [InlineData(DType.RD, false, "live")]
    [InlineData(DType.TD, false, "")]
    [InlineData(DType.TD, true, "test")]
    [InlineData(DType.RTD, true, "live as test")]
    public void TestServersNeedTheOnlineTestParameter(DType type, bool isTest, string expected)
    {
        run.Platform.Answers["getGameBizDomainStatic"] = "live";
        run.Platform.Answers["getOnlineConfigParams"] = isTest ? "2" : "1";
        VexaSDKManager.InitSDK();
        run.Frame();
        FerroxBehaviour.GetInstance().Domains.Datas.Add(new DomainConfig { GN = "pavik", BN = "shop", TD = "test", RD = "live as test" });
        Assert.Equal(expected, Tools.GetGameBizDomainStatic_Override("pavik", type, "shop"));
    }

    [Fact]
    public void AnAssetPackIsMissingThenDownloadingThenReady()
    {
        var told = new List<string>();
        Tools.DownloadGoogleAssetResultCallBack += (game, code) => told.Add($"{game} {code}");
        Tools.DownloadGoogleAssetProgressEvent += (game, done, all) => told.Add($"{game} {done}/{all}");
        Assert.Equal(GameAssetState.Missing, Tools.GetGameAssetState("big"));
        run.FrameUntil(() => Tools.GetGameAssetType("big") == GPAssetPackType.Ondemand);
        Assert.Equal(GameAssetState.Ready, Tools.GetGameAssetState("small"));
        Tools.DownGameAsset("small");

        Tools.DownGameAsset("big");
        Assert.Equal(GameAssetState.Downloading, Tools.GetGameAssetState("big"));
        Tell("downloadGoogleAssetFailCallBack", """{"moduleName":"big"}""");
        Assert.Equal(GameAssetState.Missing, Tools.GetGameAssetState("big"));
        Tools.DownGameAsset("big");
        Tell("downloadGoogleAssetScheduleCallBack", """{"moduleName":"big","totalSize":"9","downloadSize":"4"}""");
        Tell("downloadGoogleAssetScheduleCallBack", "damaged");
        run.Platform.Answers["getGoogleAssetPath"] = "packs/big";
        Tell("downloadGoogleAssetSuccessCallBack", """{"moduleName":"big"}""");
        Assert.Equal(GameAssetState.Ready, Tools.GetGameAssetState("big"));
        Tools.DownGameAsset("big");

        Assert.Equal(["big 2", "big 4/9", " 0/0", "big 0"], told);
        Assert.Equal(2, run.Platform.Calls.Count(static call => call == "downloadGoogleAsset(big)"));

        static void Tell(string method, string answer) => VexaSDKManager.Instance.SceneObject.CallOnComponents(method, answer);
    }
}
