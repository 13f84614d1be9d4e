namespace Pavik.Players;

/// <summary>A pilot that stays below the enemy that is nearest sideways, and never dodges.</summary>
public sealed class ChasingPilot(DelayedVision eyes) : StationaryPilot(eyes)
{
    protected override Vector2 ChoosePosition(Vector2 ship, List<Sight> sights)
    {
        var (place, least) = (Home, float.MaxValue);
        foreach (var sight in sights)
        {
            if (sight.Kind != SightKind.Enemy)
                continue;
            var aside = MathF.Abs(sight.Middle.X - ship.X);
            if (aside < least)
                (place, least) = (Home with { X = sight.Middle.X }, aside);
        }

        return place;
    }
}
