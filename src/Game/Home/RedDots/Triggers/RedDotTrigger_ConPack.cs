namespace Proj_pavik;

/// <summary>Shown while a group of condition packs (<see cref="ConPackControl"/>) has offers, and their window wasn't opened lately.</summary>
[RedDot(RedDotType.ConPack_NotTap)]
public sealed class RedDotTrigger_ConPack : ItemRedDotTrigger
{
    protected override bool CheckById(int group) => ConPackControl.I.GetCount(group) > 0 && !ConPackControl.WasShownLately(group);

    protected override bool CheckAny() => ConPackControl.I.GetAllLTCGroups().Exists(CheckById);
}
