namespace Proj_pavik;

/// <summary>Boxes on the endless lane that were reached.</summary>
[RedDot(RedDotType.Endless_Rwd)]
public sealed class RedDotTrigger_Endless_Rwd : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => ChallengeControl.IsEndlessOpen ? ChallengeControl.I.GetEndlessUnGetedRwdIDLst().Count : 0;
}
