using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class GiftCodeWindowTests : IDisposable
{
    private readonly PlayerRun player = new();

    public GiftCodeWindowTests() => Open();

    private static int Held => UserItemControl.I.GetItemNum(Diamonds);

    private string[] Asked => [.. player.Game.Platform.Calls.Where(static call => call.StartsWith("redeem"))];

    public void Dispose() => player.Dispose();

    [Fact]
    public void AGiftCodePaysOnceDespiteRepeatedRequestsAndAnswers()
    {
        var before = Held;
        Redeem("");
        Assert.Empty(Asked);
        Redeem("HIGHTIDE");
        Redeem("HIGHTIDE");
        Assert.Equal(["redeemVerifyCodeStatic(HIGHTIDE)"], Asked);

        Answer("""{"code":1,"msg":"{\"id\":7,\"extraParam\":\"1002_20||0_5|1002_x\"}"}""");
        Answer("""{"code":1,"msg":"{\"id\":7,\"extraParam\":\"1002_20\"}"}""");
        Assert.Equal("redeemOffCodeStatic(7, HIGHTIDE)", Asked[^1]);
        // The reward is shown in a whole window, because the small strip would be hidden behind this one.
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        Assert.Equal(
            (false, "This was on the shelf for you"),
            (WindowHands.Find<UniversalRewardUI>()!.IsSmall, WindowHands.Find<UniversalRewardUI>()!.Get<Text>("Txt_Tips").Content));
        player.Game.TakeRewards();
        Assert.Equal(before + 20, Held);
        // Waits until the window is ready for the next code.
        player.Game.FrameUntil(static () => WindowHands.Find<CdkeyUI>() is { } window && Finger.FindTapPosition(window.Get("btn_claim")) is not null);
        Assert.Single(player.Game.Errors);

        // The platform accepts the same code once more, as if it had not heard that the code was used.
        player.Return();
        Open();
        Redeem("HIGHTIDE");
        Answer("""{"code":1,"msg":"{\"id\":7,\"extraParam\":\"1002_20\"}"}""");
        player.Game.Frame(60);
        Assert.Equal((before + 20, "redeemOffCodeStatic(7, HIGHTIDE)"), (Held, Asked[^1]));
    }

    [Theory]
    [InlineData("""{"code":2}""", "There is nothing on the shelf under that word")]
    [InlineData("""{"code":99}""", "Nobody answers at the shelf. Please try again later.")]
    [InlineData("damaged", "Nobody answers at the shelf. Please try again later.")]
    public void ARefusalShowsItsReasonAndKeepsTheTypedCode(string answer, string expected)
    {
        Redeem("LOWTIDE");
        Answer(answer);
        player.Game.Frame(3);
        Assert.Contains(expected, Runtime.Current.Scenes.FindComponents<Text>().Select(static text => text.Content));
        Assert.Equal("LOWTIDE", WindowHands.Find<CdkeyUI>()!.Get<InputField>("Input_code").Content);
        Redeem("LOWTIDE");
        Assert.Equal(2, Asked.Length);
    }

    [Fact]
    public void OnlyTheReturnKeySendsTheCodeThatIsTyped()
    {
        Type("LOWTIDE");
        Press("Escape");
        Type("HIGHTIDE");
        Press("Return");
        Press("Return");
        Answer("""{"code":2}""");
        Type("EBBTIDE");
        player.Game.Press<CdkeyUI>("btn_close");
        player.Game.FrameUntil(static () => WindowHands.Find<CdkeyUI>() is null);
        Assert.Equal(["redeemVerifyCodeStatic(HIGHTIDE)"], Asked);

        void Type(string code)
        {
            player.Game.Press<CdkeyUI>("Input_code");
            player.Game.Frame(1, new InputEvent(InputKind.Text, Text: code));
        }

        void Press(string key)
        {
            player.Game.Frame(1, new InputEvent(InputKind.KeyDown, Text: key));
            player.Game.Frame(1, new InputEvent(InputKind.KeyUp, Text: key));
        }
    }

    private static void Answer(string text) => VexaSDKManager.Instance.SceneObject.CallOnComponents(nameof(SDKToolManager.redeemVerifyCodeCallback), text);

    private void Open()
    {
        player.Game.Press<UserStateUI>("btn_set");
        player.Game.Press<SetUI>("btnCdkey");
        player.Game.FrameUntil(static () => WindowHands.Find<CdkeyUI>() is not null);
        player.Game.Frame(30);
        Assert.Equal(RedDotBadge.None, RedDotCtr.I.GetBadge([RedDotType.Cdkey_NoEnter]));
    }

    private void Redeem(string code)
    {
        WindowHands.Find<CdkeyUI>()!.Get<InputField>("Input_code").SetSilently(code);
        player.Game.Press<CdkeyUI>("btn_claim");
    }
}
