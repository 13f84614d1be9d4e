namespace Proj_pavik;

/// <summary>What the player's place in the race brings. The next race waits until it is taken.</summary>
[RedDot(RedDotType.RacePrize)]
public sealed class RedDotTrigger_RacePrize : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => RaceShipControl.I.HasPrize ? 1 : 0;
}
