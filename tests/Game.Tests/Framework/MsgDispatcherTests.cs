namespace Pavik.Game.Tests;

public sealed class MsgDispatcherTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly List<string> told = [];

    public void Dispose() => run.Dispose();

    [Fact]
    public void AMessageReachesOnlyListenersAddedBeforeItWasSent()
    {
        MsgDispatcher.AddEventListener("wave", Leaving);
        MsgDispatcher.AddEventListener("wave", Staying);
        MsgDispatcher.SendMessage("wave");
        Assert.Equal(["leaving", "staying none"], told);

        told.Clear();
        MsgDispatcher.SendMessageGetKey("wave", 1, "a");
        Assert.Equal(["staying 1 a wave", "late"], told);

        void Leaving(object?[]? args)
        {
            told.Add("leaving");
            MsgDispatcher.RemoveEventListener("wave", Leaving);
            MsgDispatcher.AddEventListener("wave", _ => told.Add("late"));
        }

        void Staying(object?[]? args) => told.Add("staying " + (args is null ? "none" : string.Join(' ', args)));
    }

    [Fact]
    public void AFailingHandlerDoesNotStopTheOthers()
    {
        MsgDispatcher.AddEventListener("wave", _ => throw new InvalidOperationException("Sunk."));
        MsgDispatcher.AddEventListener("wave", _ => told.Add("next"));
        MsgDispatcher.SendMessage("wave");
        told.Add("sender");
        Assert.Equal(["next", "sender"], told);
        Assert.Equal(["""MsgDispatcherTests, which hears "wave": InvalidOperationException: Sunk."""], run.Errors);
    }

    [Fact]
    public void AHandlerAddedTwiceMustBeRemovedTwice()
    {
        MsgDispatcher.EventHandler handler = _ => told.Add("called");
        MsgDispatcher.AddEventListener("wave", handler);
        MsgDispatcher.AddEventListener("wave", handler);
        MsgDispatcher.RemoveEventListener("wave", handler);
        MsgDispatcher.SendMessage("wave");
        Assert.Single(told);
        MsgDispatcher.RemoveEventListener("wave", handler);
        Assert.False(MsgDispatcher.HasEventListener("wave"));
    }
}
