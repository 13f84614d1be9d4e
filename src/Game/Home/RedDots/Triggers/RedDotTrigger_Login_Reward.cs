namespace Proj_pavik;

/// <summary>A gift for coming back waits.</summary>
[RedDot(RedDotType.Login_Reward)]
public sealed class RedDotTrigger_Login_Reward : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => LoginGift.IsWaiting ? 1 : 0;
}
