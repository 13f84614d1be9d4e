namespace Pavik.Players;

/// <summary>A pilot that stays in one place, whatever comes.</summary>
public class StandingPilot(Eyes eyes) : Pilot(eyes)
{
    private const float LongestStep = 1.6f;

    /// <summary>The place where the pilot wants to be.</summary>
    protected virtual Vector2 ChoosePlace(Vector2 ship, List<Sight> sights) => Home;

    protected sealed override Vector2 Steer(Vector2 ship, List<Sight> sights)
    {
        var way = ChoosePlace(ship, sights) - ship;
        return way.Length() <= LongestStep ? way : Vector2.Normalize(way) * LongestStep;
    }
}
