/*
 * Checks that the transition covers the screen after Hide and frees it after Show, and that their
 * callbacks report when this is done. The tests drive the shared TransitionAnima.I by running
 * frames, and ask the event system whether a corner of the screen lies under the interface.
 */
namespace Pavik.Game.Tests;

public sealed class TransitionTests : IDisposable
{
    private static readonly Vector2 ScreenCorner = new(5, 5);

    private readonly GameRun game = new();
    private EventSystem eventSystem = new SceneObject("events").AddComponent<EventSystem>();
    private readonly List<string> recordedEvents = [];

    private bool IsScreenCovered => eventSystem.IsOverInterface(ScreenCorner);

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheTransitionCoversTheScreenUntilShowIsCalled()
    {
        Time.Scale = 0;
        TransitionAnima.I.Hide(() => recordedEvents.Add("covered"));
        // A second Hide during a running one calls back within the first 29 frames; the first
        // callback follows between frames 30 and 32, although the time scale is 0.
        TransitionAnima.I.Hide(() => recordedEvents.Add("at once"));
        game.RunFrames(29);
        Assert.Equal(["at once"], recordedEvents);
        game.RunFrames(3);
        Assert.Equal(["at once", "covered"], recordedEvents);
        Runtime.Current.Scenes.OpenEmptyScene("next");
        // The cover must outlast the change of scene, and IsScreenCovered needs an event system in
        // the new one.
        eventSystem = new SceneObject("events").AddComponent<EventSystem>();
        Assert.True(IsScreenCovered);

        TransitionAnima.I.Show(() => recordedEvents.Add("shown"));
        game.RunFrames(32);
        Assert.Equal("shown", recordedEvents[^1]);
        Assert.False(IsScreenCovered);
    }

    [Fact]
    public void ACoverRequestedByTheShowCallbackStays()
    {
        TransitionAnima.I.Show(() => TransitionAnima.I.Hide());
        game.RunFrames(70);
        Assert.True(IsScreenCovered);
        Assert.Equal(TransitionAnimaType.Hide, TransitionAnima.State);
    }
}
