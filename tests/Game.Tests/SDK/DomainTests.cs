/*
 * Writes a domain configuration into a packed bundle, loads it, and checks which servers
 * DomainIsolationMgr and SDKToolManager then report. LoadDomains must run before any lookup. A
 * lookup that finds nothing logs an error, so the tests also count errors.
 */
namespace Pavik.Game.Tests;

public sealed class DomainTests : IDisposable
{
    /// <summary>
    /// The same game key appears in two entries with one business each, so a lookup that stopped at
    /// the first matching key would miss "shop".
    /// </summary>
    private const string DomainsJson = """
        {"publish":{"keyword":"us","domain":"policy.example"},"sdk":{"remotecfg":{"domain":"cfg.example"}},"game":[
            {"game_key":"pavik","domains":[{"biz":"default","domain":"one.example"}]},
            {"game_key":"pavik","domains":[{"biz":"shop","domain":"two.example"}]}]}
        """;

    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Game and business names are matched with their letter case. An empty business name falls
    /// back to the "default" entry.
    /// </summary>
    [Theory]
    [InlineData("pavik", null, "one.example")]
    [InlineData("pavik", "shop", "two.example")]
    [InlineData("pavik", "Shop", "")]
    [InlineData("Pavik", "shop", "")]
    public void MiniGameServersAreReadFromTheConfiguration(string gameName, string? business, string expected)
    {
        LoadDomains(EReleasePlatform.RPWebGL_DY, DomainsJson);
        Assert.Equal(expected, SDKToolManager.Instance.GetGameBizDomainStatic_Override(gameName, DType.RD, business ?? ""));
        Assert.Equal(["cfg.example", ""], DomainIsolationMgr.GetSDKDomain(XYXSDKBiz.remotecfg, XYXSDKBiz.pay)!);
        Assert.Equal("policy.example", DomainIsolationMgr.GetPubliish());
        // "pay" has no entry and accounts for one error in each case; an unknown server adds the
        // second.
        Assert.Equal(expected.Length > 0 ? 1 : 2, game.Errors.Count);
    }

    [Theory]
    [InlineData(EReleasePlatform.RPWebGL_DY, "{damaged", 4)]
    [InlineData(default(EReleasePlatform), DomainsJson, 1)]
    public void NoServersAreKnownWithoutAValidConfiguration(EReleasePlatform platform, string text, int errors)
    {
        LoadDomains(platform, text);
        Assert.Equal((null, null, ""), (DomainIsolationMgr.GetPubliish(), DomainIsolationMgr.GetSDKDomain("pay"), DomainIsolationMgr.GetGameDonmain("pavik")));
        Assert.Equal(errors, game.Errors.Count);
    }

    private static void LoadDomains(EReleasePlatform platform, string text)
    {
        // The platform has to be set before loading, because on other platforms even a valid text
        // yields no servers.
        AppSetting.EPlatformType = platform;
        TestBundle.WriteTexts(AssetStore.BundleFolder + "/packed", ("Domain", text));
        DomainIsolationMgr.LoadDomainCongfig();
    }
}
