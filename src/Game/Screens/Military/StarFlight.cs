/*
 * Moves Star along a curve in this object's local space, then swaps it for Flare, which a delayed
 * call hides again. Both tweens are kept so that a new flight can stop what the last one left
 * running.
 */
namespace Proj_pavik;

/// <summary>Lets a new star fly to its place, where a flash of light appears.</summary>
public sealed class StarFlight : Component
{
    private const float FlightSeconds = 0.75f;
    private const float FlareSeconds = 1.25f;
    private const float CurveOffset = 15;

    private static readonly Vector3 StartPosition = new(0, -200, 0);

    public SceneObject Star = null!;
    public SceneObject Flare = null!;

    private Tween? flightTween;
    private Tween? flareTween;

    /// <param name="target">The place of the star, as a position in the world.</param>
    public void Fly(Vector3 target, Action onLanded)
    {
        flightTween?.Kill();
        // A flare timer left from a landing 0.3 seconds ago would hide the new flare 0.2 seconds
        // after it appears.
        flareTween?.Kill();
        Flare.SetActive(false);
        var end = Transform.ToLocalPoint(target) with { Z = 0 };
        // The midpoint, shifted right and up, bends the path: an end of (100, 0) gives (65, -85).
        var control = (StartPosition + end) / 2 + new Vector3(CurveOffset, CurveOffset, 0);
        Star.Transform.LocalPosition = StartPosition;
        Star.SetActive(true);
        flightTween = Tween
            .Between(0f, 1f, FlightSeconds, share => Star.Transform.LocalPosition = Bezier.GetPoint(StartPosition, control, end, share))
            .EndWhenDestroyed(this)
            .OnFinished(() => Land(end, onLanded));
    }

    private void Land(Vector3 end, Action onLanded)
    {
        Star.SetActive(false);
        Flare.Transform.LocalPosition = end;
        Flare.SetActive(true);
        onLanded();
        flareTween = Tween.CallAfter(FlareSeconds, () => Flare.SetActive(false)).EndWhenDestroyed(this);
    }
}
