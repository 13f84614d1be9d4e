/*
 * Checks how UpdateManager runs its forced, normal and fixed callbacks, and how it adds and
 * removes them. The tests register callbacks through the static methods, let GameRun play frames,
 * and read from recordedEvents what ran and in which order. Ids and callbacks belong to the
 * current manager instance, so a replacement starts empty.
 */
namespace Pavik.Game.Tests;

public sealed class UpdateManagerTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void ForcedCallbacksRunFirstAndNewCallbacksJoinTheNextPass()
    {
        UpdateManager.AddHandle(() => recordedEvents.Add("frame"));
        var first = UpdateManager.AddHandle(() => UpdateManager.AddHandle(() => recordedEvents.Add("added by frame")));
        var second = UpdateManager.AddForceHandle(() => UpdateManager.AddHandle(() => recordedEvents.Add("added by forced")));
        // Forced and normal callbacks draw their ids from one sequence; "frame" took 1.
        Assert.Equal((2, 3), (first, second));
        game.RunFrames();
        // The forced pass ends before the normal one begins, so its addition still runs in this
        // frame. The callback added during the normal pass has to wait for the next.
        Assert.Equal(["frame", "added by forced"], recordedEvents);

        UpdateManager.RemoveHandleById(first);
        UpdateManager.RemoveHandleById(second);
        recordedEvents.Clear();
        game.RunFrames();
        Assert.Equal(["frame", "added by forced", "added by frame"], recordedEvents);
    }

    [Fact]
    public void AFailingCallbackDoesNotStopOthersOrFillTheLog()
    {
        // The failing callback is added ahead of the recording one in each group, so a pass that
        // stopped at the exception would record nothing.
        foreach (var add in (Func<UpdateHandle, int>[])[UpdateManager.AddForceHandle, UpdateManager.AddHandle, UpdateManager.AddFixedHandle])
        {
            add(() => throw new InvalidOperationException());
            add(() => recordedEvents.Add(add.Method.Name));
        }

        game.RunFrames(120);
        Assert.Equal(120, recordedEvents.Count(static name => name == nameof(UpdateManager.AddForceHandle)));
        Assert.Equal(120, recordedEvents.Count(static name => name == nameof(UpdateManager.AddHandle)));
        Assert.Contains(nameof(UpdateManager.AddFixedHandle), recordedEvents);
        // At least 240 failures happen in these frames, yet no more than 10 may be logged.
        Assert.InRange(game.Errors.Count, 1, 10);
        Assert.StartsWith("UpdateManagerTests, ", game.Errors[0]);
    }

    [Fact]
    public void EachRemovalRemovesOnlyTheGivenCallback()
    {
        UpdateHandle call = () => recordedEvents.Add("called");
        var ids = new[] { UpdateManager.AddHandle(call), UpdateManager.AddHandle(call), UpdateManager.AddFixedHandle(call) };
        UpdateManager.RemoveHandleById(ids[1]);
        game.RunFrames();
        Assert.Single(recordedEvents);
        UpdateManager.RemoveHandleById(ids[0]);
        game.RunFrames(6);
        // Only the fixed callback is left: the 1 earlier call plus 4 to 6 fixed steps in six
        // frames.
        Assert.InRange(recordedEvents.Count, 5, 7);

        UpdateManager.RemoveHandle(call);
        UpdateManager.RemoveHandle(call);
        game.RunFrames();
        recordedEvents.Clear();
        // Nothing is registered now. This removal must not be remembered and applied to the
        // callback added right after it.
        UpdateManager.RemoveHandle(call);
        UpdateManager.AddHandle(call);
        game.RunFrames(2);
        Assert.Equal(2, recordedEvents.Count);

        // One user removes the callback itself, the other removes it by its id.
        var id = UpdateManager.AddHandle(call);
        UpdateManager.RemoveHandle(call);
        UpdateManager.RemoveHandleById(id);
        game.RunFrames();
        // The callback was registered twice, and the two removals together must take away both.
        Assert.Equal(2, recordedEvents.Count);
    }

    [Fact]
    public void TheUpdateManagerSurvivesSceneChangesAndIsReplacedIfDestroyed()
    {
        var old = UpdateManager.Instance;
        UpdateManager.AddHandle(() => recordedEvents.Add("called"));
        Runtime.Current.Scenes.OpenEmptyScene("next");
        game.RunFrames();
        Assert.Single(recordedEvents);

        old.SceneObject.Destroy();
        // Destruction takes effect in the next frame, so until then Instance still returns the old
        // manager.
        Assert.Same(old, UpdateManager.Instance);
        game.RunFrames();
        Assert.NotSame(old, UpdateManager.Instance);
        Assert.Equal(1, UpdateManager.AddHandle(() => { }));
        game.RunFrames();
        Assert.Single(recordedEvents);

        UpdateManager.Instance.Destroy();
        // Added between the destruction and the frame that carries it out; the callback must not
        // be lost with the old manager.
        UpdateManager.AddHandle(() => recordedEvents.Add("called again"));
        game.RunFrames();
        Assert.Equal("called again", recordedEvents[^1]);
    }
}
