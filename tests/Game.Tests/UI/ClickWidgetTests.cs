/*
 * Checks which taps reach buttons, tabs and the target of a guide. Tests put elements on a canvas
 * at given x positions, tap there or submit a button directly, and mostly compare the order of
 * recordedEvents. Several of them rely on a KitButton ignoring a further tap for a short time, 20
 * frames at 60 frames a second, so the number of frames run between two taps decides the result.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ClickWidgetTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly TestCanvas canvas;
    private readonly List<string> recordedEvents = [];

    public ClickWidgetTests() => canvas = new TestCanvas(game);

    public void Dispose() => game.Dispose();

    [Fact]
    public void AGuideLetsOneClickThroughToItsTarget()
    {
        canvas.AddElement("shown", 100).AddClick(() => recordedEvents.Add("shown"));
        canvas.AddElement("other", 300).AddClick(() => recordedEvents.Add("other"));
        var mask = canvas.AddElement("mask", 200);
        mask.RectTransform.Width = 400;
        var pass = mask.AddComponent<ClickPass>();
        game.RunFrames();
        // No target is set yet, so the mask must swallow this tap although a button lies below it.
        canvas.Tap(100);
        pass.SetTargetAndClick(canvas.Root.Transform.Find("shown")!.SceneObject, () => recordedEvents.Add("guide"));
        // The mask has to cover both buttons for the next taps, whatever width the call above
        // leaves it.
        mask.RectTransform.Width = 400;
        canvas.Tap(300);
        Assert.Empty(recordedEvents);
        canvas.Tap(100);
        // The tap before this one reaches the target and then calls the guide's handler. That uses
        // up the one click, so this tap is swallowed.
        canvas.Tap(100);
        Assert.Equal(["shown", "guide"], recordedEvents);
    }

    [Fact]
    public void AGuideContinuesOnlyWhenItsButtonAcceptsTheTap()
    {
        var button = canvas.AddElement("button", 100).AddComponent<Button>();
        button.AddClick(() => recordedEvents.Add("button"));
        button.SceneObject.AddComponent<KitButton>();
        game.RunFrames();
        // Starts the time in which the button ignores taps. The first tap through the guide then
        // gets no answer, and it must not use up the guide's one click.
        button.OnSubmit();
        canvas.AddElement("mask", 100).AddComponent<ClickPass>().SetTargetAndClick(button.SceneObject, () => recordedEvents.Add("guide"));
        game.RunFrames();
        canvas.Tap(100);
        Assert.Equal(["button"], recordedEvents);
        game.RunFrames(20);
        canvas.Tap(100);
        Assert.Equal(["button", "button", "guide"], recordedEvents);
    }

    [Theory]
    [InlineData(60, false, 20)]
    // With two frames a second, the game behaves as if it hung for a moment.
    [InlineData(2, false, 4)]
    [InlineData(60, true, 1)]
    public void AButtonIgnoresFurtherTapsForAShortTime(int framesPerSecond, bool hearsEachTap, int expected)
    {
        // The step rate is given when a run is created, so this test needs its own run, which
        // hides the field of the same name.
        using var game = new GameRun(stepsPerSecond: framesPerSecond);
        var button = new SceneObject("button", hasRect: true).AddComponent<Button>();
        var taps = 0;
        button.AddClick(() => taps++);
        button.SceneObject.AddComponent<KitButton>().AcceptsEveryTap = hearsEachTap;
        game.RunFrames();
        button.OnSubmit();
        // Counts the frames until a second submit is accepted. At 60 frames a second, 20 frames
        // are a third of a second. At two frames a second it still takes 4, so one frame of half a
        // second must not end the wait.
        var frames = 0;
        for (; taps < 2; frames++)
        {
            game.RunFrames();
            button.OnSubmit();
        }

        Assert.Equal(expected, frames);
    }

    [Theory]
    // The second tap comes at once, as in a double tap, or 20 frames later.
    [InlineData(100, 0, "first")]
    [InlineData(100, 20, "first", "second")]
    // The second control appears somewhere else, so the tap must be meant for it.
    [InlineData(300, 0, "first", "second")]
    public void AControlAppearingUnderTheFingerIgnoresADoubleTap(float place, int frames, params string[] expected)
    {
        var first = AddKitButton("first", 100);
        var second = canvas.AddElement("second", 700).AddComponent<Toggle>();
        second.Changed.Add(_ => recordedEvents.Add("second"));
        // The click swaps the controls. The second one lands under the finger if the place is 100,
        // and away from it if the place is 300.
        first.AddClick(() =>
        {
            first.SceneObject.SetActive(false);
            second.Transform.Position = first.Transform.Position with { X = place };
        });
        game.RunFrames();
        canvas.Tap(100);
        game.RunFrames(frames);
        canvas.Tap(place);
        Assert.Equal(expected, recordedEvents);
    }

    [Fact]
    public void NeighbouringButtonsAcceptTapsInQuickSuccession()
    {
        AddKitButton("left", 100);
        AddKitButton("right", 200);
        game.RunFrames();
        // The first two taps are only 20 apart but hit different buttons, so both count. The third
        // repeats the second on the same button and is ignored.
        canvas.Tap(140);
        canvas.Tap(160);
        canvas.Tap(160);
        Assert.Equal(["left", "right"], recordedEvents);
    }

    [Fact]
    public void ATabReportsItsIdUnlessSwitchedSilentlyByCode()
    {
        var tab = canvas.AddElement("tab", 100);
        tab.AddComponent<Toggle>();
        var action = tab.AddComponent<TogAction>();
        // The later id replaces the earlier one, so the tap reports 4.
        action.SetTog(3);
        action.SetTog(4);
        action.AddListener(id => recordedEvents.Add($"on {id}"), id => recordedEvents.Add($"off {id}"));
        game.RunFrames();
        canvas.Tap(100);
        // While this is false, switching the tab off by code must not be reported as "off 4".
        action.IsExecute = false;
        action.SetTogActive(false);
        Assert.Equal(["on 4"], recordedEvents);
    }

    [Fact]
    public void AReusedButtonCallsOnlyItsLatestListener()
    {
        var button = canvas.AddElement("button", 100).AddComponent<Button>();
        // AddRemoveListener replaces the earlier listener instead of adding to it, so a reused
        // button doesn't run the action of its former use.
        button.Clicked.AddRemoveListener(() => recordedEvents.Add("first"));
        button.Clicked.AddRemoveListener(() => recordedEvents.Add("second"));
        game.RunFrames();
        canvas.Tap(100);
        Assert.Equal(["second"], recordedEvents);
    }

    private Button AddKitButton(string name, float x)
    {
        var button = canvas.AddElement(name, x).AddComponent<Button>();
        button.SceneObject.AddComponent<KitButton>();
        button.AddClick(() => recordedEvents.Add(name));
        return button;
    }
}
