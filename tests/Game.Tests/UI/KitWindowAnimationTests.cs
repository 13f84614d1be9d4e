/*
 * Checks how windows, pages, sheets and toasts move, fade and sound when they open and close. The
 * constructor starts the UI in a game with content; a test then shows a real window or builds a
 * bare object with KitWindowAnimation, and looks at it in the middle and at the end of the motion.
 * The frame counts are chosen to land inside or after a motion, so they depend on its duration.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class KitWindowAnimationTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly UIModule module;

    public KitWindowAnimationTests() => module = TestUi.Start(game);

    public void Dispose() => game.Dispose();

    [Fact]
    public void ADialogScalesInAndFadesOutWhileTheGameIsPaused()
    {
        // With the game's time standing still, the animation can only advance if it uses unscaled
        // time.
        Time.Scale = 0;
        var window = module.Show<QuitTipsUI>()!;
        // The window's object is there only once isInstance is true, so nothing of it may be read
        // before.
        game.RunUntil(() => window.isInstance);
        var panel = window.gameObject.GetComponent<KitWindowAnimation>()!.Panel!;
        game.RunFrames(3);
        Assert.InRange(panel.LocalScale.X, 0.9f, 0.99f);
        game.RunFrames(20);
        Assert.Equal(1, panel.LocalScale.X);

        window.CloseSelf();
        game.RunFrames(3);
        // Closing doesn't remove the window at once: it must still exist and be half faded here,
        // and be gone ten frames later.
        Assert.InRange(window.gameObject.GetComponent<CanvasGroup>()!.Alpha, 0.1f, 0.9f);
        game.RunFrames(10);
        Assert.Null(module.GetUI<QuitTipsUI>());
        Assert.False(panel.IsAlive());
    }

    [Fact]
    public void EachWindowAndEachPressPlaysOneSound()
    {
        MyAudioInfoDictionary.Instance.InitDictionary();
        game.RunUntil(static () => MyAudioInfoDictionary.isInit);
        var window = module.Show<QuitTipsUI>()!;
        game.RunUntil(static () => GetPlayingSoundNames().Any());
        Assert.Equal(["Open"], GetPlayingSoundNames());
        // Gives the opening sound time to end, or "Open" would still be in the list below.
        game.RunFrames(60);
        var button = window.Get<Button>("CancelButton");
        // The handler asks for a sound itself, and still only one "Click" may be heard beside the
        // closing sound.
        button.AddClick(static () => AutoSound.PlaySound(AudioDefine.ui_click02_2020));
        game.Tap(button.SceneObject);
        Assert.Equal(["Click", "Close"], GetPlayingSoundNames());
    }

    [Fact]
    public void APartMovedDuringItsAnimationEndsAtItsNewPosition()
    {
        var page = new SceneObject("Page", module._GetUINode(nameof(EUINode.UIWindow)), hasRect: true);
        var surface = new SceneObject("Surface", page.Transform, hasRect: true).RectTransform;
        surface.AnchoredPosition = new Vector2(0, 100);
        page.AddComponent<KitWindowAnimation>();
        game.RunFrames(4);
        Assert.InRange(surface.AnchoredPosition.Y, 60, 99);
        // Other code moves the part while it slides towards 100. The slide must end at 300 and not
        // return to the place it started out for.
        surface.AnchoredPosition = new Vector2(0, 300);
        game.RunFrames(20);
        Assert.Equal(300, surface.AnchoredPosition.Y);

        // If a page is hidden while it slides in, it must stand in its final place when it is shown again.
        page.SetActive(false);
        page.SetActive(true);
        game.RunFrames(4);
        page.SetActive(false);
        // No frame runs after the page is hidden, so hiding itself has to put the part in its
        // final place.
        Assert.Equal(300, surface.AnchoredPosition.Y);
    }

    [Fact]
    public void ButtonsOfASheetAppearAfterTheSheetHasSlidIn()
    {
        var sheet = new SceneObject("Sheet", module._GetUINode(nameof(EUINode.UIWindow)), hasRect: true);
        var motion = sheet.AddComponent<KitWindowAnimation>();
        // Kind and Panel are set before the first frame, so the motion already starts as that of a
        // sheet.
        motion.Kind = WindowAnimationKind.Sheet;
        motion.Panel = new SceneObject("Panel", sheet.Transform, hasRect: true).RectTransform;
        var button = new SceneObject("Close", sheet.Transform, hasRect: true);
        game.RunFrames(4);
        // The test adds no CanvasGroup; the animation gives one to the button to keep it unseen
        // while the panel slides.
        Assert.Equal(0, button.GetComponent<CanvasGroup>()!.Alpha);
        game.RunFrames(20);
        Assert.Equal(1, button.GetComponent<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void AToastDisappearsByItself()
    {
        var toast = new SceneObject("Toast", module._GetUINode(nameof(EUINode.UIMessage)), hasRect: true);
        toast.AddComponent<KitWindowAnimation>().Kind = WindowAnimationKind.Toast;
        game.RunFrames(60);
        Assert.True(toast.ActiveSelf);
        game.RunFrames(90);
        // After 150 frames in all the toast is only inactive, not destroyed, so it can still be
        // asked.
        Assert.False(toast.ActiveSelf);
    }

    /// <summary>
    /// Sorted by name, so the expected lists don't depend on which source plays which clip.
    /// </summary>
    private static IEnumerable<string> GetPlayingSoundNames()
        => MyAudioManager.Instance.SceneObject.GetComponentsInChildren<AudioSource>()
            .Where(static source => source.IsPlaying)
            .Select(static source => Path.GetFileName(source.Clip!.Name)).Order();
}
