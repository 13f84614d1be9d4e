/*
 * Checks the pause handling and report sampling of FerroxBehaviour, and the lookup and parsing of
 * the domain table. The constructor subscribes to the pause and focus messages before a test acts,
 * so recordedEvents holds them in the order they were sent. Platform answers and input come from
 * GameRun.
 */
using System.Text;
using Ferrox.Tools;

namespace Pavik.Game.Tests;

public sealed class FerroxBehaviourTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly FerroxBehaviour behaviour = FerroxBehaviour.GetInstance();
    private readonly List<string> recordedEvents = [];

    public FerroxBehaviourTests()
    {
        MsgDispatcher.AddEventListener(GlobalEventType.NewGamePause, args => recordedEvents.Add($"pause {args![0]} {args[1]}"));
        MsgDispatcher.AddEventListener(GlobalEventType.GameFocus, args => recordedEvents.Add($"focus {args![0]}"));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void RegainedFocusDoesNotEndAPauseByTheGame()
    {
        game.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: false));
        // The game is already paused by the lost focus. This call only takes over as the pause
        // source and stops the time scale, without a second pause message.
        FerroxEntry.PauseGame(true, setTimeScale: true);
        Assert.Equal((0, PauseSource.ActiveTriggerPause), (Time.Scale, behaviour.CurrentPauseSource));
        // Focus returns while the game's own pause holds, so only the focus message is sent. The
        // pause ends with the explicit call below, which names ActiveTriggerPause as its source.
        game.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: true));
        Assert.True(FerroxEntry.IsPauseGame);
        FerroxEntry.PauseGame(false, setTimeScale: true);
        Assert.Equal(["focus False", "pause True AppFocus", "focus True", "pause False ActiveTriggerPause"], recordedEvents);
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// Reports are off if the sample is below the parameter. An empty parameter counts as 20, so 19
    /// is off and 20 is on, but one that isn't a number leaves reports on even for sample 1.
    /// </summary>
    [Theory]
    [InlineData("abc", 1, false)]
    [InlineData("", 19, true)]
    [InlineData("", 20, false)]
    [InlineData("50", 49, true)]
    public void NetworkReportsAreOffForUsersBelowTheThreshold(string parameter, int sample, bool isOff)
    {
        game.Platform.Answers["getOnlineConfigParams"] = parameter;
        UserDataPrefs.OnInit();
        GlobalData.NetReportUserRatio = sample;
        behaviour.SampleNetReport();
        Assert.Equal(isOff, behaviour.NetReportOff);
    }

    [Fact]
    public void TheLastMatchingRowGivesTheDomainOfAGame()
    {
        var table = new DomainData
        {
            Datas = [new() { GN = "a", TD = "first" }, new() { GN = "a", TD = "test", RD = "live" }, new() { GN = "a", BN = "shop", TD = "other" }],
        };
        // The second row beats the first, as both match. The third matches only if "shop" is asked
        // for. Kind 2 reads TD, kind 3 reads RD, and kind 1 or an unknown game gives an empty
        // text.
        Assert.Equal(["", "test", "live", "other", ""], new[]
        {
            table.GetValue("a", 1, ""), table.GetValue("a", 2, ""), table.GetValue("a", 3, ""), table.GetValue("a", 2, "shop"), table.GetValue("b", 2, ""),
        });
    }

    [Fact]
    public void TheDomainTableAcceptsOnlyAllowedHosts()
    {
        TestDomainTable.AllowedHosts = ["pavik.example"];
        // Parse expects encrypted bytes, so the text is encrypted with the same key first.
        var table = TestDomainTable.Parse(XXTEAHelper.Encrypt(Encoding.UTF8.GetBytes(
            """{"Datas":[{"GN":"a","TD":"https://test.pavik.example/api","RD":"https://pavik.example.evil"}]}"""), GameConst.PackedConfigKey))!;
        // A subdomain of an allowed host passes. A host that merely begins with the allowed name
        // is blanked, while its row stays.
        Assert.Equal(("https://test.pavik.example/api", ""), (table.GetValue("a", 2, ""), table.GetValue("a", 3, "")));
        Assert.Null(TestDomainTable.Parse([1, 2, 3]));
        // Bytes that can't be read give null and exactly one logged error, not an exception.
        Assert.Contains("加载域名错误", Assert.Single(game.Errors));
    }
}
