/*
 * Checks how MsgDispatcher delivers messages by name: which listeners a message reaches, what
 * happens if one throws, and how repeated registrations count. Handlers run inside SendMessage, so
 * the tests can compare recordedEvents right after sending.
 */
namespace Pavik.Game.Tests;

public sealed class MsgDispatcherTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void AMessageReachesOnlyListenersAddedBeforeItWasSent()
    {
        MsgDispatcher.AddEventListener("wave", LeavingListener);
        MsgDispatcher.AddEventListener("wave", StayingListener);
        MsgDispatcher.SendMessage("wave");
        // One listener removes itself and adds another during the send. The staying listener is
        // still reached, and the new one has to wait for the next message.
        Assert.Equal(["leaving", "staying none"], recordedEvents);

        recordedEvents.Clear();
        MsgDispatcher.SendMessageGetKey("wave", 1, "a");
        // SendMessageGetKey appends the message name to the arguments, whereas a message without
        // arguments passes null.
        Assert.Equal(["staying 1 a wave", "late"], recordedEvents);

        void LeavingListener(object?[]? args)
        {
            recordedEvents.Add("leaving");
            MsgDispatcher.RemoveEventListener("wave", LeavingListener);
            MsgDispatcher.AddEventListener("wave", _ => recordedEvents.Add("late"));
        }

        void StayingListener(object?[]? args) => recordedEvents.Add("staying " + (args is null ? "none" : string.Join(' ', args)));
    }

    [Fact]
    public void AFailingHandlerDoesNotStopTheOthers()
    {
        MsgDispatcher.AddEventListener("wave", _ => throw new InvalidOperationException("Sunk."));
        MsgDispatcher.AddEventListener("wave", _ => recordedEvents.Add("next"));
        MsgDispatcher.SendMessage("wave");
        recordedEvents.Add("sender");
        // The exception reaches neither the next handler nor the sender.
        Assert.Equal(["next", "sender"], recordedEvents);
        // The error names the class that declares the handler and the message it listens to.
        Assert.Equal(["""MsgDispatcherTests, which hears "wave": InvalidOperationException: Sunk."""], game.Errors);
    }

    [Fact]
    public void AHandlerAddedTwiceMustBeRemovedTwice()
    {
        MsgDispatcher.EventHandler handler = _ => recordedEvents.Add("called");
        MsgDispatcher.AddEventListener("wave", handler);
        MsgDispatcher.AddEventListener("wave", handler);
        MsgDispatcher.RemoveEventListener("wave", handler);
        MsgDispatcher.SendMessage("wave");
        Assert.Single(recordedEvents);
        MsgDispatcher.RemoveEventListener("wave", handler);
        // The two registrations are separate: the first removal leaves one call, and the second
        // leaves no listener.
        Assert.False(MsgDispatcher.HasEventListener("wave"));
    }
}
