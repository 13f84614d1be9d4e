/*
 * Checks the window for short messages, changes of power and the waiting page, and the helper that
 * closes windows. The tests call the static EasyFunction methods, let frames pass, and look at the
 * result in MessageUI through the module that the constructor started. The number of frames
 * matters, because messages appear and vanish with time.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class MessageTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly UIModule module;

    public MessageTests() => module = TestUi.Start(game);

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheNewestMessageIsShownForAMoment()
    {
        EasyFunction.ShowMessage("one");
        EasyFunction.ShowMessage("two", 50, 8);
        game.RunFrames(30);
        var shown = Assert.Single(GetShownTexts());
        Assert.Equal(("two", new Color(1, 0, 0)), (shown.Content, shown.Color));
        // Messages must not depend on game time: with the scale at 0, "three" is visible after 60
        // frames and gone after 150.
        Time.Scale = 0;
        EasyFunction.ShowMessage("three");
        game.RunFrames(60);
        Assert.Equal("three", Assert.Single(GetShownTexts()).Content);
        game.RunFrames(90);
        Assert.Empty(GetShownTexts());
    }

    [Fact]
    public void ThePowerMessageUsesThePositionOfTheLatestPage()
    {
        module.Show<MessageUI>();
        game.RunFrames(10);
        var news = module.GetUI<MessageUI>()!.Get("Message_zongzhanli").Transform;
        var usual = news.Position;
        var pages = Array.ConvertAll([100f, -200f], static height =>
        {
            var page = new SceneObject("Page") { Transform = { Position = new Vector3(0, height, 0) } };
            page.AddComponent<PowerMessagePlace>();
            return page;
        });
        // Select is lazy, so its steps run one by one during the comparison. The later page at
        // -200 wins first. Once it is hidden, the page at 100 counts, and without pages the usual
        // height returns.
        Assert.Equal([-200, 100, usual.Y], new[] { pages[1], pages[0], null }.Select(page =>
        {
            EasyFunction.ShowMessage(1, 2);
            game.RunFrames(60);
            page?.SetActive(false);
            return MathF.Round(news.Position.Y, 2);
        }));
    }

    [Fact]
    public void PowerChangesAddUpWhileTheirMessageIsVisible()
    {
        // After 10 frames nothing is visible yet, but the 28 are kept: 28 + 59 = 87, then 87 - 30
        // = 57. When the message has vanished, the sum starts again at 0.
        Assert.Equal("", ShowPowerChangeAndGetText(2143, 2171, frames: 10));
        Assert.Equal("+87", ShowPowerChangeAndGetText(2171, 2230));
        Assert.Equal("+57", ShowPowerChangeAndGetText(2230, 2200));
        game.RunFrames(180);
        Assert.Equal("+10", ShowPowerChangeAndGetText(2200, 2210));
        // If the power rises and falls again by the same amount, no message is shown.
        Assert.Equal("", ShowPowerChangeAndGetText(2210, 2200));

        string ShowPowerChangeAndGetText(int last, int current, int frames = 60)
        {
            EasyFunction.ShowMessage(last, current);
            game.RunFrames(frames);
            var window = module.GetUI<MessageUI>()!;
            return window.Get("Message_zongzhanli").ActiveSelf ? window.Get<Text>("ChangeNum").Content : "";
        }
    }

    [Fact]
    public void TheWaitingPageClosesOnAnAnswerOrATimeout()
    {
        var timeOuts = 0;
        EasyFunction.ShowWaitingPage(true, 1, () => timeOuts++);
        game.RunFrames(30);
        var page = module.GetUI<MessageUI>()!.Get("WaitPage");
        Assert.True(page.ActiveSelf);
        // The answer comes before the limit, so the callback must not run even when the limit has
        // passed.
        EasyFunction.ShowWaitingPage(false);
        game.RunFrames(90);
        Assert.Equal((false, 0), (page.ActiveSelf, timeOuts));

        // Without an answer, the page closes by itself and reports the timeout once.
        EasyFunction.ShowWaitingPage(true, 1, () => timeOuts++);
        game.RunFrames(90);
        Assert.Equal((false, 1), (page.ActiveSelf, timeOuts));
    }

    [Fact]
    public void TryCloseViewClosesOnlyVisibleWindows()
    {
        module.Show<MessageUI>();
        game.RunFrames(10);
        module.SetActive<MessageUI>(false);
        // A hidden window is left alone, so the module still finds it afterwards.
        EasyFunction.TryCloseView<MessageUI>();
        Assert.NotNull(module.GetUI<MessageUI>());
        module.SetActive<MessageUI>(true);
        EasyFunction.TryCloseView<MessageUI>();
        Assert.Null(module.GetUI<MessageUI>());
    }

    /// <summary>
    /// This collects the Text components found below the window, so a spent message must no longer
    /// be among them.
    /// </summary>
    private List<Text> GetShownTexts() => module.GetUI<MessageUI>()!.gameObject.GetComponentsInChildren<Text>();
}
