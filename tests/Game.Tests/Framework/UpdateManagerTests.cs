namespace Pavik.Game.Tests;

public sealed class UpdateManagerTests : IDisposable
{
    private readonly GameRun run = new();
    private readonly List<string> told = [];

    public void Dispose() => run.Dispose();

    [Fact]
    public void ForcedCallbacksRunFirstAndNewCallbacksJoinTheNextPass()
    {
        UpdateManager.AddHandle(() => told.Add("frame"));
        var first = UpdateManager.AddHandle(() => UpdateManager.AddHandle(() => told.Add("added by frame")));
        var second = UpdateManager.AddForceHandle(() => UpdateManager.AddHandle(() => told.Add("added by forced")));
        Assert.Equal((2, 3), (first, second));
        run.Frame();
        Assert.Equal(["frame", "added by forced"], told);

        UpdateManager.RemoveHandleById(first);
        UpdateManager.RemoveHandleById(second);
        told.Clear();
        run.Frame();
        Assert.Equal(["frame", "added by forced", "added by frame"], told);
    }

    [Fact]
    public void AFailingCallbackDoesNotStopOthersOrFillTheLog()
    {
        foreach (var add in (Func<UpdateHandle, int>[])[UpdateManager.AddForceHandle, UpdateManager.AddHandle, UpdateManager.AddFixedHandle])
        {
            add(() => throw new InvalidOperationException());
            add(() => told.Add(add.Method.Name));
        }

        run.Frame(120);
        Assert.Equal(
            (120, 120),
            (told.Count(static name => name == nameof(UpdateManager.AddForceHandle)), told.Count(static name => name == nameof(UpdateManager.AddHandle))));
        Assert.Contains(nameof(UpdateManager.AddFixedHandle), told);
        Assert.InRange(run.Errors.Count, 1, 10);
        Assert.StartsWith("UpdateManagerTests, ", run.Errors[0]);
    }

    [Fact]
    public void EachRemovalRemovesOnlyTheGivenCallback()
    {
        UpdateHandle call = () => told.Add("called");
        var ids = new[] { UpdateManager.AddHandle(call), UpdateManager.AddHandle(call), UpdateManager.AddFixedHandle(call) };
        UpdateManager.RemoveHandleById(ids[1]);
        run.Frame();
        Assert.Single(told);
        UpdateManager.RemoveHandleById(ids[0]);
        run.Frame(6);
        Assert.InRange(told.Count, 5, 7);

        UpdateManager.RemoveHandle(call);
        UpdateManager.RemoveHandle(call);
        run.Frame();
        told.Clear();
        UpdateManager.RemoveHandle(call);
        UpdateManager.AddHandle(call);
        run.Frame(2);
        Assert.Equal(2, told.Count);

        // One user removes the callback itself, the other removes it by its id.
        var id = UpdateManager.AddHandle(call);
        UpdateManager.RemoveHandle(call);
        UpdateManager.RemoveHandleById(id);
        run.Frame();
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void TheUpdateManagerSurvivesSceneChangesAndIsReplacedIfDestroyed()
    {
        var old = UpdateManager.Instance;
        UpdateManager.AddHandle(() => told.Add("called"));
        Runtime.Current.Scenes.Open("next");
        run.Frame();
        Assert.Single(told);

        old.SceneObject.Destroy();
        Assert.Same(old, UpdateManager.Instance);
        run.Frame();
        Assert.NotSame(old, UpdateManager.Instance);
        Assert.Equal(1, UpdateManager.AddHandle(() => { }));
        run.Frame();
        Assert.Single(told);

        UpdateManager.Instance.Destroy();
        UpdateManager.AddHandle(() => told.Add("called again"));
        run.Frame();
        Assert.Equal("called again", told[^1]);
    }
}
