namespace Proj_pavik;

/// <summary>A group offers condition packs that the player has not looked at.</summary>
[RedDot(RedDotType.ConPack_NotTap)]
public sealed class RedDotTrigger_ConPack : RedDotTriggerOfEach
{
    protected override bool CheckOne(int group) => ConPackControl.I.GetCount(group) > 0 && !ConPackControl.WasShownLately(group);

    protected override bool CheckAll() => ConPackControl.I.GetAllLTCGroups().Exists(CheckOne);
}
