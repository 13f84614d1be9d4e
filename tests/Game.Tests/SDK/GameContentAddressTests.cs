namespace Pavik.Game.Tests;

public sealed class GameContentAddressTests : IDisposable
{
    private readonly string contentFolder = Directory.CreateTempSubdirectory("pavik").FullName;
    private readonly GameRun run;

    public GameContentAddressTests()
    {
        File.WriteAllText(Path.Combine(contentFolder, "GADConfig"), """[{"GameName":"big","GPAssetPackType":3},{"GameName":"big"},{"GameName":"small"}]""");
        run = new GameRun(new RuntimeOptions { ContentFolder = contentFolder });
    }

    private static SDKToolManager Tools => SDKToolManager.Instance;

    public void Dispose()
    {
        run.Dispose();
        Directory.Delete(contentFolder, recursive: true);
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
        run.RunFrames();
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
        run.RunUntil(() => Tools.GetGameAssetType("big") == GPAssetPackType.Ondemand);
        Assert.Equal(GameAssetState.Ready, Tools.GetGameAssetState("small"));
        Tools.DownGameAsset("small");

        Tools.DownGameAsset("big");
        Assert.Equal(GameAssetState.Downloading, Tools.GetGameAssetState("big"));
        SendAnswer("downloadGoogleAssetFailCallBack", """{"moduleName":"big"}""");
        Assert.Equal(GameAssetState.Missing, Tools.GetGameAssetState("big"));
        Tools.DownGameAsset("big");
        SendAnswer("downloadGoogleAssetScheduleCallBack", """{"moduleName":"big","totalSize":"9","downloadSize":"4"}""");
        SendAnswer("downloadGoogleAssetScheduleCallBack", "damaged");
        run.Platform.Answers["getGoogleAssetPath"] = "packs/big";
        SendAnswer("downloadGoogleAssetSuccessCallBack", """{"moduleName":"big"}""");
        Assert.Equal(GameAssetState.Ready, Tools.GetGameAssetState("big"));
        Tools.DownGameAsset("big");

        Assert.Equal(["big 2", "big 4/9", " 0/0", "big 0"], told);
        Assert.Equal(2, run.Platform.Calls.Count(static call => call == "downloadGoogleAsset(big)"));

        static void SendAnswer(string method, string answer) => VexaSDKManager.Instance.SceneObject.CallOnComponents(method, answer);
    }
}
