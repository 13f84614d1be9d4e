/*
 * Lists the windows for buying and opening equipment boxes, along with their rules and progress
 * rewards. The state comes from stored counters, which SetOpenedBoxes writes, and from pending
 * packages, which AddPendingEquipment leaves in TempDataManager for BoxRewardsUI. The RuleUI
 * examples come from the supply table, one for each row.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class BoxExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<ShopUI>(Beginner, [SelectType.EquipmentBox]),
        For<ShopUI>(Midway, [SelectType.EquipmentBox]),
        For<ShopUI>(MaxedOut, [SelectType.EquipmentBox], static () => SetOpenedBoxes(137, freeLeft: 0)),
        For<EquipBoxProgressRewardUI>(Beginner, [GetBox(SupplyType.EquipmentBoxSmall)]),
        For<EquipBoxProgressRewardUI>(MaxedOut, [GetBox(SupplyType.EquipmentBoxMiddle)], static () => SetOpenedBoxes(137, freeLeft: 0)),
        .. SupplyInfoExDictionary.GetParamList().Select(static stage => For<RuleUI>(MaxedOut, [stage.id])),
        For<EquipBoxRuleUI>(Beginner, [GetBox(SupplyType.EquipmentBoxSmall)]),
        For<BoxRewardsUI>(Beginner, [SupplyType.Free, ItemWayInfo.Default], static () => AddPendingEquipment(1), frames: 150),
        For<BoxRewardsUI>(Beginner, [SupplyType.EquipmentBoxSmall, ItemWayInfo.Default], static () => AddPendingEquipment(2), frames: 150),
        For<BoxRewardsUI>(Midway, [SupplyType.Ultimate, ItemWayInfo.Default], static () => AddPendingEquipment(4), frames: 240),
        For<BoxRewardsUI>(MaxedOut, [SupplyType.EquipmentBoxMiddle, ItemWayInfo.Default], static () => AddPendingEquipment(18), frames: 480),
    ];

    /// <summary>
    /// The numeric value of the kind serves as the row's id in the table.
    /// </summary>
    private static SupplyInfo? GetBox(SupplyType kind) => SupplyInfoDictionary.GetParam((int)kind);

    /// <summary>
    /// Gives both kinds of box the same count, while freeLeft applies to the small box alone.
    /// </summary>
    private static void SetOpenedBoxes(int count, int freeLeft)
    {
        PlayDataControl.I.SetData(StrConst.EquipmentBoxCountSmall, count);
        PlayDataControl.I.SetData(StrConst.EquipmentBoxCountMiddle, count);
        DailyDataControl.I.SetData(StrConst.EquipmentBoxPrefix + SupplyType.EquipmentBoxSmall, freeLeft);
    }

    private static void AddPendingEquipment(int count)
    {
        var equipment = STRItemDictionary.GetParamList().Where(static item => item.Type == STRItemType.ChangeToEquipment);
        var pieces = equipment.Select(static item => new UserItemData(item.id, 1)).ToArray();
        // Steps through the pieces by 37 so that neighbors differ, yet every run gives the same
        // choice. With 50 pieces, the first four indexes are 0, 37, 24 and 11. The table must
        // contain equipment, since the remainder of a division by zero throws.
        TempDataManager.Instance.AddTempPackages([.. Enumerable.Range(0, count).Select(i => pieces[i * 37 % pieces.Length])], keepPending: false);
    }
}
