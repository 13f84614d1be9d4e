/*
 * Checks the dialogs and the loading cover that ConfirmTips lays over the interface. The
 * constructor sets the language to English before it starts the interface, since tests compare and
 * find buttons by their English labels. Dialogs are opened through ConfirmTips or the platform
 * bridge, and Tap presses their buttons with simulated pointer input. The Dialog property and the
 * event system then tell what is shown.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ConfirmTipsTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly List<string> recordedChoices = [];
    private readonly Transform layer;

    public ConfirmTipsTests()
    {
        LangModule.GetAPPLangType(LocalELangLibrary.EN, ELangType.EN);
        layer = TestUi.Start(game)._GetUINode("UIStory")!;
    }

    /// <summary>
    /// Looked up anew on each use, because a destroyed dialog is replaced by another object. A
    /// hidden dialog is found too.
    /// </summary>
    private SceneObject Dialog => layer.Find("ConfirmUI")!.SceneObject;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ADialogHidesBeforeCallingItsHandler()
    {
        // Closing must do nothing and log no error while nothing is open.
        ConfirmTips.CloseConfirm();
        ConfirmTips.CloseLoadingUI();
        ConfirmTips.ShowConfirm("Connect?", FerroxLangKey.Login_Reconnect, () => recordedChoices.Add("connect"));
        Assert.Equal(["Reconnect"], GetButtonLabels());

        // The handler of Yes opens the next dialog in the same object. If the first dialog were
        // hidden only after its handler, it would take the next one away with it.
        ConfirmTips.ShowConfirm(
            "Really?",
            () => ConfirmTips.ShowConfirm("Sure?", () => { }, () => recordedChoices.Add("unsure")),
            () => recordedChoices.Add("no"));
        Assert.Equal(["Yes", "No"], GetButtonLabels());
        Assert.Equal([ButtonLook.Plain, ButtonLook.Go], Dialog.GetComponentsInChildren<KitButton>().Select(static button => button.Look));
        Tap("Yes");
        Assert.True(Dialog.ActiveInHierarchy);
        Tap("Yes");
        Assert.False(Dialog.ActiveInHierarchy);
        ConfirmTips.ShowConfirm("Again?", null, "Good", "Bad", () => recordedChoices.Add("bad"));
        Tap("Bad");
        Assert.Equal(["bad"], recordedChoices);

        Dialog.Destroy();
        game.RunFrames();
        // With the old dialog destroyed, this call has to build a new one.
        ConfirmTips.ShowConfirm("Back?", "Back", null);
        Assert.Equal(["Back"], GetButtonLabels());
        ConfirmTips.CloseConfirm();
        Assert.False(Dialog.ActiveInHierarchy);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheExitDialogIsOnTopAndClosesWhenRequestedAgain()
    {
        var platform = new DesktopBridge();
        // A large image on the UIMessage layer, placed over the dialog's buttons. The tap on "Play
        // on" works only if the dialog lies above it.
        var guide = new SceneObject("guide", FerroxEntry.GetModule<UIModule>()._GetUINode("UIMessage"), hasRect: true);
        (guide.RectTransform.Width, guide.RectTransform.Height) = (5000, 5000);
        guide.AddComponent<Image>();
        platform.CallStatic<object>("", "showExitDialog", []);
        Tap("Play on");
        Assert.False(Dialog.ActiveInHierarchy);
        platform.CallStatic<object>("", "showExitDialog", []);
        Assert.True(Dialog.ActiveInHierarchy);
        // A request closes the dialog if it is already open.
        platform.CallStatic<object>("", "showExitDialog", []);
        Assert.False(Dialog.ActiveInHierarchy);
    }

    [Fact]
    public void TheLoadingCoverBlocksPointerInput()
    {
        ConfirmTips.ShowLoadingUI();
        game.RunFrames();
        // Nothing else of the interface lies at this point near the corner, so the answer depends
        // on the cover alone.
        Assert.True(EventSystem.Current!.IsOverInterface(new Vector2(20, 20)));
        ConfirmTips.CloseLoadingUI();
        game.RunFrames();
        Assert.False(EventSystem.Current.IsOverInterface(new Vector2(20, 20)));
    }

    [Fact]
    public void ADialogRequestedBeforeTheInterfaceStartsIsStillShown()
    {
        // Drops the interface started by the constructor. ShowConfirm then runs before there is a
        // new one, and the dialog has to wait for TestUi.Start.
        game.Restart();
        TestBundleServices.Install();
        ConfirmTips.ShowConfirm("Already?", FerroxLangKey.True, null);
        TestUi.Start(game);
        Assert.True(EventSystem.Current!.IsOverInterface(new Vector2(20, 20)));
        ConfirmTips.CloseConfirm();
        game.RunFrames();
        Assert.False(EventSystem.Current.IsOverInterface(new Vector2(20, 20)));
    }

    [Fact]
    public void EveryFrameworkTextFitsIntoTheDialog()
    {
        foreach (var language in (ELangType[])[ELangType.ZH_CN, ELangType.EN])
        {
            // The value of the language is the position of its bit in LocalELangLibrary. A value
            // of 3, for example, would give 1 << 3 = 8.
            LangModule.GetAPPLangType((LocalELangLibrary)(1 << (int)language), language);
            foreach (var key in Enum.GetValues<FerroxLangKey>())
            {
                // Tries each text both as the message and as the label of a button.
                ConfirmTips.ShowConfirm(FerroxLang.Get(key), null, key, FerroxLangKey.Evaluate_GoEvaluate, null);
                game.RunFrames(2);
                Assert.Empty(WindowValidator.FindOverflowingTexts(Dialog));
            }
        }
    }

    private List<string> GetButtonLabels() => [.. Dialog.GetComponentsInChildren<KitButton>().Select(static button => button.Label!.Content)];

    private void Tap(string label)
    {
        // Waits first, because a KitButton ignores a tap that follows another one too soon.
        game.RunFrames(20);
        var place = Dialog.GetComponentsInChildren<KitButton>().Single(button => button.Label!.Content == label).Transform.Position;
        // Pointer events count y from the top, but transforms count it from the bottom. On a
        // screen 1000 high, 300 becomes 700.
        game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(place.X, Screen.Height - place.Y)));
        game.RunFrames(1, new InputEvent(InputKind.PointerUp));
    }
}
