/*
 * Gives 1 or 0 for a single kind of box, or else counts the listed kinds that pass, so the badge
 * shows at most 3.
 */
namespace Proj_pavik;

/// <summary>Counts the kinds of boxes for which the player has enough keys to open ten at once.</summary>
[RedDot(RedDotType.BoxTenTime)]
public sealed class RedDotTrigger_Shop_BoxTenTimes : CountingRedDotTrigger
{
    private const int RequiredKeyCount = 10;

    private static readonly (SupplyType Kind, UIEnum Page)[] Boxes =
    [
        (SupplyType.Advanced, UIEnum.SupplyBoxUI), (SupplyType.Ultimate, UIEnum.SupplyBoxUI), (SupplyType.EquipmentBoxMiddle, UIEnum.EquipmentBoxUI),
    ];

    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        // A single kind skips the page check that the count below makes.
        if (args is RDT_Args_ID one)
            return HasEnoughKeys((SupplyType)one.ID) ? 1 : 0;
        return Boxes.Count(static box => HomeControl.CheckJumpUI(box.Page, showMessage: false) && HasEnoughKeys(box.Kind));
    }

    /// <summary>
    /// A kind without a row, or whose KeyId isn't above 0, gives false before keys and level limit
    /// are checked.
    /// </summary>
    private static bool HasEnoughKeys(SupplyType box)
        => SupplyInfoDictionary.GetParam((int)box) is { KeyId: > 0 } row && UserItemControl.I.IsItemEnough(row.KeyId, RequiredKeyCount)
            && PlayDataManager.Instance.CheckPassWithUnlock(row.limitLevel, showMessage: false);
}
