namespace Proj_pavik;

/// <summary>Shown if the player has seen today's login gift, but not taken it. Before that, the gift's window opens by itself.</summary>
[RedDot(RedDotType.Login_Reward)]
public sealed class RedDotTrigger_Login_Reward : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args) => LoginGift.HasClaimableReward && !LoginGift.ShouldPopUp ? 1 : 0;
}
