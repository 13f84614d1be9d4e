namespace Pavik.Game.Tests;

public sealed class TransitionTests : IDisposable
{
    private static readonly Vector2 Corner = new(5, 5);

    private readonly GameRun game = new();
    private EventSystem eventSystem = new SceneObject("events").AddComponent<EventSystem>();
    private readonly List<string> recordedEvents = [];

    private bool IsCovered => eventSystem.IsOverInterface(Corner);

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheTransitionCoversTheScreenUntilShowIsCalled()
    {
        Time.Scale = 0;
        TransitionAnima.I.Hide(() => recordedEvents.Add("covered"));
        TransitionAnima.I.Hide(() => recordedEvents.Add("at once"));
        game.RunFrames(29);
        Assert.Equal(["at once"], recordedEvents);
        game.RunFrames(3);
        Assert.Equal(["at once", "covered"], recordedEvents);
        Runtime.Current.Scenes.OpenEmptyScene("next");
        eventSystem = new SceneObject("events").AddComponent<EventSystem>();
        Assert.True(IsCovered);

        TransitionAnima.I.Show(() => recordedEvents.Add("shown"));
        game.RunFrames(32);
        Assert.Equal("shown", recordedEvents[^1]);
        Assert.False(IsCovered);
    }

    [Fact]
    public void ACoverRequestedByTheShowCallbackStays()
    {
        TransitionAnima.I.Show(() => TransitionAnima.I.Hide());
        game.RunFrames(70);
        Assert.True(IsCovered);
        Assert.Equal(TransitionAnimaType.Hide, TransitionAnima.State);
    }
}
