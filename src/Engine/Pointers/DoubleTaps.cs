namespace Pavik.Engine;

/// <summary>Recognises the second half of a double tap, so that it does not press a control that has only appeared after the first half.</summary>
internal sealed class DoubleTaps
{
    // The greatest distance between the two taps of a double tap, in units of the screen. The middles of two buttons are always farther apart.
    private const float SamePlace = 44;

    private SceneObject? answered;
    private Vector2 place;
    private TapPause pause;

    /// <param name="answered">The object that was clicked there, if any.</param>
    public void Remember(SceneObject? answered, Vector2 place)
    {
        this.answered = answered;
        this.place = place;
        pause.Begin();
    }

    /// <summary>Whether a tap on the target is the second half of a double tap: the target now lies where the first half has just hit something else. A neighbouring control does not lie there, so it can be tapped at once.</summary>
    public bool IsSecondHalf(SceneObject? target, Vector2 place)
        => !pause.IsOver && target != answered && Vector2.Distance(place, this.place) <= SamePlace
            && EventKinds.Click.FindHandler(InterfaceHits.FindFront(this.place)) == target;
}
