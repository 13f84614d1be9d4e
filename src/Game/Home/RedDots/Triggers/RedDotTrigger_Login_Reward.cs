namespace Proj_pavik;

/// <summary>A gift for coming back waits.</summary>
[RedDot(RedDotType.Login_Reward)]
public sealed class RedDotTrigger_Login_Reward : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => LoginGift.IsWaiting;
}
