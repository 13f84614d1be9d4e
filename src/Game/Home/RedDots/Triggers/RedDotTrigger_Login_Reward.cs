namespace Proj_pavik;

/// <summary>A gift for coming back was left where it is. Until it has come to meet the player, nobody has to call him.</summary>
[RedDot(RedDotType.Login_Reward)]
public sealed class RedDotTrigger_Login_Reward : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => LoginGift.IsWaiting && !LoginGift.IsToMeet ? 1 : 0;
}
