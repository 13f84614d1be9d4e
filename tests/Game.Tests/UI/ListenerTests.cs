namespace Pavik.Game.Tests;

public sealed class ListenerTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly TestCanvas canvas;
    private readonly List<string> told = [];

    public ListenerTests() => canvas = new TestCanvas(run);

    public void Dispose() => run.Dispose();

    [Fact]
    public void ElementsKeepOnlyTheLastCallbackAndButtonsKeepAll()
    {
        var cell = canvas.Add("cell", 100);
        cell.AddClick(() => told.Add("lost"));
        cell.GetComponent<EmptyGraphic>()!.AddClick((name, count) => told.Add($"{name} {count}"), "cell", 2);
        cell.AddDown(() => told.Add("down"));
        cell.AddUp(() => told.Add("up"));
        cell.AddEnter(() => told.Add("enter"));
        cell.AddExit(() => told.Add("exit"));
        var button = canvas.Add("button", 300).AddComponent<Button>();
        button.AddClick(() => told.Add("first"));
        button.AddClick(() => told.Add("second"));
        MsgDispatcher.AddEventListener(GlobalEventType.FX_UIButtonClick, args => told.Add("event of " + ((Button)args![0]!).Name));

        canvas.Tap(100);
        canvas.Tap(300);
        Assert.Equal(["enter", "down", "up", "cell 2", "exit", "first", "event of button", "second", "event of button"], told);

        told.Clear();
        button.IsInteractable = false;
        canvas.Tap(300);
        Assert.Empty(told);
    }

    [Fact]
    public void AClickThatEndsADragIsNotReported()
    {
        var card = canvas.Add("card", 100);
        var listener = DragEventListener.Get(card, "argument");
        listener.onBeginDrag = _ => told.Add("begin");
        listener.onDrag = _ => told.Add("drag");
        listener.onClick = _ => told.Add("click");
        card.AddDragEnd(() => told.Add("end"));
        Assert.Null(listener.arg);

        canvas.Press(100);
        canvas.Move(130);
        canvas.Release();
        canvas.Tap(100);
        Assert.Equal(["begin", "drag", "end", "click"], told);
    }

    [Theory]
    [InlineData(0, 18, "click")]
    [InlineData(0, 48, "long")]
    [InlineData(1, 18, "click")]
    [InlineData(1, 48, "long")]
    public void APressCountsAsEitherALongPressOrAClick(int finger, int frames, string expected)
    {
        canvas.Root.Destroy();
        var touched = new TestCanvas(run, finger);
        var trigger = touched.Add("trigger", 100).AddComponent<LongPressOrClickEventTrigger>();
        trigger.onLongPress.Add(() => told.Add("long"));
        trigger.onClick.Add(() => told.Add("click"));
        touched.Press(100);
        run.Frame(frames);
        touched.Release();
        run.Frame(60);
        Assert.Equal([expected], told);
    }

    [Theory]
    [InlineData(0, 25, false)]
    [InlineData(8, 3, true)]
    [InlineData(60, 1, false)]
    public void AFastDragOfTheListCancelsALongPress(float step, int steps, bool isLong)
    {
        var list = canvas.Add("list", 100);
        DragEventListener.Get(list, null);
        var trigger = canvas.Add("cell", 100, list.Transform).AddComponent<LongPressEventTrigger>();
        trigger.onLongPress.Add(() => told.Add("long"));
        canvas.Press(60);
        for (var i = 1; i <= steps; i++)
            canvas.Move(60 + step * i);
        if (step == 0)
            trigger.CancelPress();
        run.Frame(60);
        Assert.Equal(isLong, told.Count == 1);
    }
}
