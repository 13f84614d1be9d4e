namespace Pavik.Players;

/// <summary>A pilot that stays in one place, whatever comes.</summary>
public class StationaryPilot(DelayedVision eyes) : Pilot(eyes)
{
    private const float MaxStepLength = 1.6f;

    /// <summary>The place where the pilot wants to be.</summary>
    protected virtual Vector2 ChoosePosition(Vector2 ship, List<SeenObject> sights) => HomePosition;

    protected sealed override Vector2 ChooseFingerMovement(Vector2 ship, List<SeenObject> sights)
    {
        var way = ChoosePosition(ship, sights) - ship;
        return way.Length() <= MaxStepLength ? way : Vector2.Normalize(way) * MaxStepLength;
    }
}
