namespace Pavik.Players;

/// <summary>A pilot that stays below the enemy that is nearest sideways, and never dodges.</summary>
public sealed class ChasingPilot(DelayedVision eyes) : StationaryPilot(eyes)
{
    protected override Vector2 ChoosePosition(Vector2 ship, List<SeenObject> sights)
    {
        var (place, least) = (HomePosition, float.MaxValue);
        foreach (var sight in sights)
        {
            if (sight.Kind != SeenObjectKind.Enemy)
                continue;
            var aside = MathF.Abs(sight.Center.X - ship.X);
            if (aside < least)
                (place, least) = (HomePosition with { X = sight.Center.X }, aside);
        }

        return place;
    }
}
