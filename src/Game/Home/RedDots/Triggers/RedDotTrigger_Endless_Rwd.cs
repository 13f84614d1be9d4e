namespace Proj_pavik;

/// <summary>Counts the boxes on the endless lane that the player has reached and not yet taken.</summary>
[RedDot(RedDotType.Endless_Rwd)]
public sealed class RedDotTrigger_Endless_Rwd : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => ChallengeControl.IsEndlessAvailable ? ChallengeControl.I.GetEndlessUnGetedRwdIDLst().Count : 0;
}
