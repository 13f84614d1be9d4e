namespace Pavik.Engine;

/// <summary>Recognises the second half of a double tap, so that it does not press a control that has only appeared after the first half.</summary>
internal sealed class DoubleTapFilter
{
    // The greatest distance between the two taps of a double tap, in units of the screen. The middles of two buttons are always farther apart.
    private const float MaxTapDistance = 44;

    private SceneObject? clickedObject;
    private Vector2 lastTapPosition;
    private TapCooldown cooldown;

    /// <param name="answered">The object that was clicked there, if any.</param>
    public void RememberTap(SceneObject? answered, Vector2 place)
    {
        clickedObject = answered;
        lastTapPosition = place;
        cooldown.Begin();
    }

    /// <summary>
    /// Whether a tap on the target is the second half of a double tap: the target now lies where the first half has just hit something else.
    /// A neighbouring control does not lie there, so it can be tapped at once.
    /// </summary>
    public bool IsAccidentalSecondTap(SceneObject? target, Vector2 place)
        => !cooldown.IsOver && target != clickedObject && Vector2.Distance(place, lastTapPosition) <= MaxTapDistance
            && EventKinds.Click.FindHandler(InterfaceHitTest.FindFrontmost(lastTapPosition)) == target;
}
