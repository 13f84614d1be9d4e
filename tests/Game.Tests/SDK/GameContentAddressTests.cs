/*
 * Checks where the game looks for its content: the server chosen by country, the business server
 * for live or test use, and the state of asset packs that the platform downloads. The platform is
 * simulated by prepared answers and by callbacks sent to the SDK object. The configuration file is
 * written before the game is created, and the content folder is deleted only after the game has
 * been disposed.
 */
namespace Pavik.Game.Tests;

public sealed class GameContentAddressTests : IDisposable
{
    private readonly string contentFolder = Directory.CreateTempSubdirectory("pavik").FullName;
    private readonly GameRun game;

    public GameContentAddressTests()
    {
        File.WriteAllText(Path.Combine(contentFolder, "GADConfig"), """[{"GameName":"big","GPAssetPackType":3},{"GameName":"big"},{"GameName":"small"}]""");
        game = new GameRun(new RuntimeOptions { ContentFolder = contentFolder });
    }

    private static SDKToolManager SDKToolManager => SDKToolManager.Instance;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(contentFolder, recursive: true);
    }

    /// <summary>
    /// Country 7 gets its own server even for the old type, which elsewhere leads to "cdn-cn". A
    /// type outside the enum makes no platform call at all.
    /// </summary>
    [Theory]
    [InlineData(7, CdnType.Old, "cdn-xjp")]
    [InlineData(100, CdnType.New, "cdn-hz")]
    [InlineData(100, CdnType.Old, "cdn-cn")]
    [InlineData(100, (CdnType)9, null)]
    public void TheContentServerDependsOnTheCountry(int country, CdnType type, string? expected)
    {
        game.Platform.Answers["getLocaleCountryCode"] = country;
        SDKToolManager.GetGameCDNDomainStatic_Override(type);
        Assert.Equal(expected is null ? [] : [$"getGameCDNDomainStatic({expected})"], game.Platform.Calls.Where(static call => call.Contains("CDN")));
    }

    /// <summary>
    /// The parameter value "2" switches test servers on. Without it, RD gives the platform's answer
    /// and TD an empty text. With it, TD and RTD read the configured row instead, and RTD takes its
    /// RD field: "live as test", not "live".
    /// </summary>
    [Theory]
    [InlineData(DType.RD, false, "live")]
    [InlineData(DType.TD, false, "")]
    [InlineData(DType.TD, true, "test")]
    [InlineData(DType.RTD, true, "live as test")]
    public void TestServersNeedTheOnlineTestParameter(DType type, bool isTest, string expected)
    {
        game.Platform.Answers["getGameBizDomainStatic"] = "live";
        game.Platform.Answers["getOnlineConfigParams"] = isTest ? "2" : "1";
        VexaSDKManager.InitSDK();
        game.RunFrames();
        FerroxBehaviour.GetInstance().Domains.Datas.Add(new DomainConfig { GN = "pavik", BN = "shop", TD = "test", RD = "live as test" });
        Assert.Equal(expected, SDKToolManager.GetGameBizDomainStatic_Override("pavik", type, "shop"));
    }

    [Fact]
    public void AnAssetPackIsMissingThenDownloadingThenReady()
    {
        var told = new List<string>();
        SDKToolManager.DownloadGoogleAssetResultCallBack += (game, code) => told.Add($"{game} {code}");
        SDKToolManager.DownloadGoogleAssetProgressEvent += (game, done, all) => told.Add($"{game} {done}/{all}");
        Assert.Equal(GameAssetState.Missing, SDKToolManager.GetGameAssetState("big"));
        // The pack type becomes known only after some frames, yet the state could be asked for
        // before that and was Missing.
        game.RunUntil(() => SDKToolManager.GetGameAssetType("big") == GPAssetPackType.Ondemand);
        Assert.Equal(GameAssetState.Ready, SDKToolManager.GetGameAssetState("small"));
        // A game without a pack type counts as ready, so this request tells the listeners nothing.
        SDKToolManager.DownGameAsset("small");

        SDKToolManager.DownGameAsset("big");
        Assert.Equal(GameAssetState.Downloading, SDKToolManager.GetGameAssetState("big"));
        SendAnswer("downloadGoogleAssetFailCallBack", """{"moduleName":"big"}""");
        Assert.Equal(GameAssetState.Missing, SDKToolManager.GetGameAssetState("big"));
        SDKToolManager.DownGameAsset("big");
        SendAnswer("downloadGoogleAssetScheduleCallBack", """{"moduleName":"big","totalSize":"9","downloadSize":"4"}""");
        // An unreadable answer still reaches the progress listeners, with an empty name and zeros;
        // it is the " 0/0" entry below.
        SendAnswer("downloadGoogleAssetScheduleCallBack", "damaged");
        // Set before the success answer, so that the pack has a path by the time its download is
        // reported as done.
        game.Platform.Answers["getGoogleAssetPath"] = "packs/big";
        SendAnswer("downloadGoogleAssetSuccessCallBack", """{"moduleName":"big"}""");
        Assert.Equal(GameAssetState.Ready, SDKToolManager.GetGameAssetState("big"));
        SDKToolManager.DownGameAsset("big");

        Assert.Equal(["big 2", "big 4/9", " 0/0", "big 0"], told);
        // Three downloads of "big" were requested, but only two reach the platform: the first, and
        // the retry after the failure. The third comes when the pack is ready.
        Assert.Equal(2, game.Platform.Calls.Count(static call => call == "downloadGoogleAsset(big)"));

        static void SendAnswer(string method, string answer) => VexaSDKManager.Instance.SceneObject.CallOnComponents(method, answer);
    }
}
