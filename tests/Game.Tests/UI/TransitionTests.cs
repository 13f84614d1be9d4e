namespace Pavik.Game.Tests;

public sealed class TransitionTests : IDisposable
{
    private static readonly Vector2 Corner = new(5, 5);

    private readonly GameRun run = new();
    private EventSystem events = new SceneObject("events").AddComponent<EventSystem>();
    private readonly List<string> told = [];

    private bool IsCovered => events.IsOverInterface(Corner);

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheTransitionCoversTheScreenUntilShowIsCalled()
    {
        Time.Scale = 0;
        TransitionAnima.I.Hide(() => told.Add("covered"));
        TransitionAnima.I.Hide(() => told.Add("at once"));
        run.Frame(29);
        Assert.Equal(["at once"], told);
        run.Frame(3);
        Assert.Equal(["at once", "covered"], told);
        Runtime.Current.Scenes.Open("next");
        events = new SceneObject("events").AddComponent<EventSystem>();
        Assert.True(IsCovered);

        TransitionAnima.I.Show(() => told.Add("shown"));
        run.Frame(32);
        Assert.Equal("shown", told[^1]);
        Assert.False(IsCovered);
    }

    [Fact]
    public void ACoverRequestedByTheShowCallbackStays()
    {
        TransitionAnima.I.Show(() => TransitionAnima.I.Hide());
        run.Frame(70);
        Assert.True(IsCovered);
        Assert.Equal(TransitionAnimaType.Hide, TransitionAnima.State);
    }
}
