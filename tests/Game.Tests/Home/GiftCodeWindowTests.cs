/*
 * Tests the window for gift codes from the typed code to the paid reward, with the platform's part
 * played by the tests. Claiming a code sends a verify request, which the tests read from the
 * platform's recorded calls. They then answer through the SDK callback, and a good answer leads to
 * a second request that marks the code as used. The constructor opens the window for each test,
 * but after a restart a test has to open it again itself.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class GiftCodeWindowTests : IDisposable
{
    private readonly PlayerRun player = new();

    public GiftCodeWindowTests() => OpenWindow();

    private static int DiamondCount => UserItemControl.I.GetItemNum(Diamonds);

    private string[] RedeemRequests => [.. player.Game.Platform.Calls.Where(static call => call.StartsWith("redeem"))];

    public void Dispose() => player.Dispose();

    [Fact]
    public void AGiftCodePaysOnceDespiteRepeatedRequestsAndAnswers()
    {
        var before = DiamondCount;
        // An empty code must not reach the platform at all.
        Redeem("");
        Assert.Empty(RedeemRequests);
        Redeem("HIGHTIDE");
        // The first request has no answer yet, so the second press must not send another.
        Redeem("HIGHTIDE");
        Assert.Equal(["redeemVerifyCodeStatic(HIGHTIDE)"], RedeemRequests);

        // Of the four entries in this list only 1002_20 can be paid. The empty one, the one with
        // item 0 and the one whose count is no number must not keep the 20 diamonds from the
        // player.
        AnswerRedemption("""{"code":1,"msg":"{\"id\":7,\"extraParam\":\"1002_20||0_5|1002_x\"}"}""");
        // A second answer to the same request must not pay again, so the count below rises by 20
        // and not by 40.
        AnswerRedemption("""{"code":1,"msg":"{\"id\":7,\"extraParam\":\"1002_20\"}"}""");
        Assert.Equal("redeemOffCodeStatic(7, HIGHTIDE)", RedeemRequests[^1]);
        // The reward is shown in a whole window, because the small strip would be hidden behind this one.
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        Assert.Equal(
            (false, "This was on the shelf for you"),
            (WindowActions.FindWindow<UniversalRewardUI>()!.IsSmall, WindowActions.FindWindow<UniversalRewardUI>()!.Get<Text>("Txt_Tips").Content));
        player.Game.TakeRewards();
        Assert.Equal(before + 20, DiamondCount);
        // Waits until the window is ready for the next code.
        player.Game.RunUntil(static () => WindowActions.FindWindow<CdkeyUI>() is { } window && TapHitTest.FindTapPosition(window.Get("btn_claim")) is not null);
        Assert.Single(player.Game.Errors);

        // The platform accepts the same code once more, as if it had not heard that the code was used.
        player.CloseAndRestart();
        OpenWindow();
        Redeem("HIGHTIDE");
        AnswerRedemption("""{"code":1,"msg":"{\"id\":7,\"extraParam\":\"1002_20\"}"}""");
        player.Game.RunFrames(60);
        // The count is unchanged although the platform said yes, so the payment was remembered
        // across the restart. The last request still tells the platform that the code is used.
        Assert.Equal((before + 20, "redeemOffCodeStatic(7, HIGHTIDE)"), (DiamondCount, RedeemRequests[^1]));
    }

    /// <summary>
    /// An unknown number and a text that can't be parsed both end in the same general message.
    /// </summary>
    [Theory]
    [InlineData("""{"code":2}""", "There is nothing on the shelf under that word")]
    [InlineData("""{"code":99}""", "Nobody answers at the shelf. Please try again later.")]
    [InlineData("damaged", "Nobody answers at the shelf. Please try again later.")]
    public void ARefusalShowsItsReasonAndKeepsTheTypedCode(string answer, string expected)
    {
        Redeem("LOWTIDE");
        AnswerRedemption(answer);
        player.Game.RunFrames(3);
        Assert.Contains(expected, Runtime.Current.Scenes.FindComponents<Text>().Select(static text => text.Content));
        Assert.Equal("LOWTIDE", WindowActions.FindWindow<CdkeyUI>()!.Get<InputField>("Input_code").Content);
        // The second request shows that a refusal leaves the window ready for another try.
        Redeem("LOWTIDE");
        Assert.Equal(2, RedeemRequests.Length);
    }

    /// <summary>
    /// Only one of the three typed codes may be sent. Escape gives up the first, Return sends the
    /// second once even if pressed twice, and closing the window drops the third.
    /// </summary>
    [Fact]
    public void OnlyTheReturnKeySendsTheCodeThatIsTyped()
    {
        TypeCode("LOWTIDE");
        PressKey("Escape");
        TypeCode("HIGHTIDE");
        PressKey("Return");
        PressKey("Return");
        AnswerRedemption("""{"code":2}""");
        TypeCode("EBBTIDE");
        player.Game.Press<CdkeyUI>("btn_close");
        player.Game.RunUntil(static () => WindowActions.FindWindow<CdkeyUI>() is null);
        Assert.Equal(["redeemVerifyCodeStatic(HIGHTIDE)"], RedeemRequests);

        void TypeCode(string code)
        {
            // The field has to be pressed first, so that the text event has a field to go to.
            player.Game.Press<CdkeyUI>("Input_code");
            player.Game.RunFrames(1, new InputEvent(InputKind.Text, Text: code));
        }

        void PressKey(string key)
        {
            // Down and up come in separate frames, so that the next press of the same key counts
            // as a new one.
            player.Game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: key));
            player.Game.RunFrames(1, new InputEvent(InputKind.KeyUp, Text: key));
        }
    }

    private static void AnswerRedemption(string text)
        => VexaSDKManager.Instance.SceneObject.CallOnComponents(nameof(SDKToolManager.redeemVerifyCodeCallback), text);

    private void OpenWindow()
    {
        player.Game.Press<UserStateUI>("btn_set");
        player.Game.Press<SetUI>("btnCdkey");
        player.Game.RunUntil(static () => WindowActions.FindWindow<CdkeyUI>() is not null);
        player.Game.RunFrames(30);
        // Opening the window is enough to clear the badge that leads to it.
        Assert.Equal(RedDotBadge.None, RedDotCtr.I.GetBadge([RedDotType.Cdkey_NoEnter]));
    }

    /// <summary>
    /// Puts the code straight into the field, without key events, and presses the claim button. The
    /// window must be open already.
    /// </summary>
    private void Redeem(string code)
    {
        WindowActions.FindWindow<CdkeyUI>()!.Get<InputField>("Input_code").SetSilently(code);
        player.Game.Press<CdkeyUI>("btn_claim");
    }
}
