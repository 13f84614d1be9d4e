namespace Pavik.Engine;

/// <summary>Knows the second half of a double tap from a tap that is meant for what stands there now.</summary>
internal sealed class DoubleTaps
{
    // In units of the screen. The halves are no farther apart, and the middles of two buttons always are.
    private const float SamePlace = 44;

    private SceneObject? answered;
    private Vector2 place;
    private TapPause pause;

    /// <param name="answered">What was clicked there, if anything.</param>
    public void Remember(SceneObject? answered, Vector2 place)
    {
        (this.answered, this.place) = (answered, place);
        pause.Begin();
    }

    /// <summary>Whether the target has only just come there, or out from below what was tapped. A neighbour was there before.</summary>
    public bool IsSecondHalf(SceneObject? target, Vector2 place)
        => !pause.IsOver && target != answered && Vector2.Distance(place, this.place) <= SamePlace
            && EventKinds.Click.FindHandler(InterfaceHits.FindFront(this.place)) == target;
}
