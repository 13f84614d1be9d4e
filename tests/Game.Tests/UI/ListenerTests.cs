/*
 * Checks how touches on a canvas turn into callbacks for clicks, presses, drags and long presses.
 * The handlers append words to recordedEvents, and the tests compare that list with the expected
 * sequence, so both a missing and a surplus call are noticed. xUnit creates a new instance for
 * each test case, which gives it a new game, a new canvas and an empty list.
 */
namespace Pavik.Game.Tests;

public sealed class ListenerTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly TestCanvas canvas;
    private readonly List<string> recordedEvents = [];

    /// <summary>
    /// A field initializer can't read another instance field, so the canvas is created here, when
    /// game already exists.
    /// </summary>
    public ListenerTests() => canvas = new TestCanvas(game);

    public void Dispose() => game.Dispose();

    [Fact]
    public void ElementsKeepOnlyTheLastCallbackAndButtonsKeepAll()
    {
        var cell = canvas.AddElement("cell", 100);
        cell.AddClick(() => recordedEvents.Add("lost"));
        // This replaces the callback above, so "lost" must not appear. The name and count given
        // here are handed back to the callback, which yields "cell 2".
        cell.GetComponent<EmptyGraphic>()!.AddClick((name, count) => recordedEvents.Add($"{name} {count}"), "cell", 2);
        cell.AddDown(() => recordedEvents.Add("down"));
        cell.AddUp(() => recordedEvents.Add("up"));
        cell.AddEnter(() => recordedEvents.Add("enter"));
        cell.AddExit(() => recordedEvents.Add("exit"));
        var button = canvas.AddElement("button", 300).AddComponent<Button>();
        button.AddClick(() => recordedEvents.Add("first"));
        button.AddClick(() => recordedEvents.Add("second"));
        // The global event follows each of the button's callbacks, so two callbacks produce two
        // events, interleaved with "first" and "second".
        MsgDispatcher.AddEventListener(GlobalEventType.FX_UIButtonClick, args => recordedEvents.Add("event of " + ((Button)args![0]!).Name));

        canvas.Tap(100);
        canvas.Tap(300);
        Assert.Equal(["enter", "down", "up", "cell 2", "exit", "first", "event of button", "second", "event of button"], recordedEvents);

        recordedEvents.Clear();
        button.IsInteractable = false;
        canvas.Tap(300);
        Assert.Empty(recordedEvents);
    }

    [Fact]
    public void AClickThatEndsADragIsNotReported()
    {
        var card = canvas.AddElement("card", 100);
        var listener = DragEventListener.Get(card, "argument");
        listener.onBeginDrag = _ => recordedEvents.Add("begin");
        listener.onDrag = _ => recordedEvents.Add("drag");
        listener.onClick = _ => recordedEvents.Add("click");
        card.AddDragEnd(() => recordedEvents.Add("end"));
        Assert.Null(listener.arg);

        canvas.PutFingerDown(100);
        canvas.MoveFinger(130);
        canvas.LiftFinger();
        // The drag from 100 to 130 gave no "click". This tap shows that a later press without a
        // drag is still reported.
        canvas.Tap(100);
        Assert.Equal(["begin", "drag", "end", "click"], recordedEvents);
    }

    [Theory]
    [InlineData(0, 18, "click")]
    [InlineData(0, 48, "long")]
    [InlineData(1, 18, "click")]
    [InlineData(1, 48, "long")]
    public void APressCountsAsEitherALongPressOrAClick(int finger, int frames, string expected)
    {
        // The constructor's canvas goes first, so that just the canvas for the chosen finger is
        // left to take the touch.
        canvas.Root.Destroy();
        var touched = new TestCanvas(game, finger);
        var trigger = touched.AddElement("trigger", 100).AddComponent<LongPressOrClickEventTrigger>();
        trigger.onLongPress.Add(() => recordedEvents.Add("long"));
        trigger.onClick.Add(() => recordedEvents.Add("click"));
        touched.PutFingerDown(100);
        game.RunFrames(frames);
        touched.LiftFinger();
        // The extra frames would reveal a long press that fires late, after the click.
        game.RunFrames(60);
        Assert.Equal([expected], recordedEvents);
    }

    /// <summary>
    /// Three slow steps of 8 move the finger by 24 and keep the long press, while one jump of 60
    /// cancels it. With a step of 0 nothing is dragged, and the press is cancelled by CancelPress
    /// instead.
    /// </summary>
    [Theory]
    [InlineData(0, 25, false)]
    [InlineData(8, 3, true)]
    [InlineData(60, 1, false)]
    public void AFastDragOfTheListCancelsALongPress(float step, int steps, bool isLong)
    {
        var list = canvas.AddElement("list", 100);
        DragEventListener.Get(list, null);
        var trigger = canvas.AddElement("cell", 100, list.Transform).AddComponent<LongPressEventTrigger>();
        trigger.onLongPress.Add(() => recordedEvents.Add("long"));
        canvas.PutFingerDown(60);
        for (var i = 1; i <= steps; i++)
            canvas.MoveFinger(60 + step * i);
        if (step == 0)
            trigger.CancelPress();
        game.RunFrames(60);
        Assert.Equal(isLong, recordedEvents.Count == 1);
    }
}
