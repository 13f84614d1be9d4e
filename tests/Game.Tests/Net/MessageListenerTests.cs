/*
 * Checks how server messages and game events reach the listeners of a feature, here a small nested
 * class that records what it hears. The constructor initialises the feature inside a running game,
 * and ReceiveMessage then calls the registered handlers directly, without a network.
 * RecordedEvents shows what the listeners heard, game.Errors what was logged. Named events go
 * through MsgDispatcher instead, and arrive once SwitchListener has turned them on.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Google.Protobuf;
using Proj_pavik;
using Proj_pavik.PbClientMsg;

namespace Pavik.Game.Tests;

public sealed class MessageListenerTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly Feature feature = new();

    public MessageListenerTests() => feature.OnInit();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFeatureReceivesServerMessagesUntilItIsDisposed()
    {
        ReceiveMessage(1301, new SC_TASK_GET_LIST { ActivityId = 3 });
        ReceiveMessage(1025, new SC_UDPATE_SNC { Key = 5 });
        ReceiveMessage(1383, new SC_STORE_PRODUCT_BUY());
        ReceiveMessage(2406, new SC_MATCH_APPLY { Mode = 2 });
        Assert.Equal(["tasks of 3", "text 5", "bought", "match 2"], feature.RecordedEvents);

        // The same message as before now leaves the count at 4: after OnDispose the listener hears
        // nothing, and a message without a listener is no error.
        feature.OnDispose();
        ReceiveMessage(1025, new SC_UDPATE_SNC { Key = 5 });
        Assert.Equal(4, feature.RecordedEvents.Count);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void UselessAndFailingMessageListenersAreLogged()
    {
        feature.ThrowOnMessage<CS_TASK_GET_LIST>();
        feature.ThrowOnMessage<SC_MERGE_ENTER>();
        feature.ThrowOnMessage<SC_SOCIAL_MAIL_LIST>();
        ReceiveMessage(1803, new SC_SOCIAL_MAIL_LIST());
        // Assert.Collection demands exactly three errors in this order. The first two come from
        // listening alone; the third needs message 1803 to make the listener throw.
        Assert.Collection(
            game.Errors,
            static request => Assert.StartsWith("Feature wants to hear CS_TASK_GET_LIST, which no server sends", request),
            static unknown => Assert.StartsWith("Feature wants to hear SC_MERGE_ENTER, which no server sends", unknown),
            static failure => Assert.Contains("Feature, which hears SC_SOCIAL_MAIL_LIST", failure));
    }

    [Fact]
    public void AFeatureWithDisabledListenersIsLogged()
    {
        feature.ListenToEvent("Dawn");
        MsgDispatcher.SendMessage("InitAfterLogin");
        Assert.StartsWith("Feature gets none of its events", Assert.Single(game.Errors));
        // The second InitAfterLogin must add no error, because the listeners are now on; the last
        // check still finds the single error from before.
        feature.SwitchListener(true);
        MsgDispatcher.SendMessage("InitAfterLogin");
        MsgDispatcher.SendMessage("Dawn");
        Assert.Equal(["Dawn"], feature.RecordedEvents);
        Assert.Single(game.Errors);
    }

    private static void ReceiveMessage(ushort id, IMessage message)
    {
        // The two modules have separate handler tables, split here at 2400: 1383 is looked up in
        // the common one, 2406 in that of Proj_pavik. InitAction must run first, since it fills
        // actionList.
        INetAction replies = id < 2400 ? new CommonGameModule.NetAction() : new Proj_pavik.NetAction();
        replies.InitAction();
        replies.actionList[id](new Message(id, 0, message, null));
    }

    private sealed class Feature : RichControlBase<Feature>
    {
        public List<string> RecordedEvents { get; } = [];

        public override void DefaultListener()
        {
            Listen<SC_TASK_GET_LIST>(tasks => RecordedEvents.Add($"tasks of {tasks.ActivityId}"));
            Listen<SC_UDPATE_SNC>(text => RecordedEvents.Add($"text {text.Key}"));
            Listen<SC_STORE_PRODUCT_BUY>(_ => RecordedEvents.Add("bought"));
            Listen<SC_MATCH_APPLY>(match => RecordedEvents.Add($"match {match.Mode}"));
        }

        public void ListenToEvent(string eventName) => RegListener(eventName, _ => RecordedEvents.Add(eventName));

        public void ThrowOnMessage<T>() where T : class, IMessage => Listen<T>(static _ => throw new InvalidOperationException("Broken"));
    }
}
