namespace Proj_pavik;

/// <summary>Shown while the prize for the player's place in the last race can be taken. The next race doesn't begin before that.</summary>
[RedDot(RedDotType.RacePrize)]
public sealed class RedDotTrigger_RacePrize : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => RaceShipControl.I.HasUnclaimedPrize ? 1 : 0;
}
