using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class BoxExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<ShopUI>(New, [SelectType.EquipmentBox]),
        For<ShopUI>(Midway, [SelectType.EquipmentBox]),
        For<ShopUI>(Owner, [SelectType.EquipmentBox], static () => Open(137, freeLeft: 0)),
        For<EquipBoxProgressRewardUI>(New, [Box(SupplyType.EquipmentBoxSmall)]),
        For<EquipBoxProgressRewardUI>(Owner, [Box(SupplyType.EquipmentBoxMiddle)], static () => Open(137, freeLeft: 0)),
        .. SupplyInfoExDictionary.GetParamList().Select(static stage => For<RuleUI>(Owner, [stage.id])),
        For<EquipBoxRuleUI>(New, [Box(SupplyType.EquipmentBoxSmall)]),
        For<BoxRewardsUI>(New, [SupplyType.Free, ItemWayInfo.Default], static () => Wait(1), frames: 150),
        For<BoxRewardsUI>(New, [SupplyType.EquipmentBoxSmall, ItemWayInfo.Default], static () => Wait(2), frames: 150),
        For<BoxRewardsUI>(Midway, [SupplyType.Ultimate, ItemWayInfo.Default], static () => Wait(4), frames: 240),
        For<BoxRewardsUI>(Owner, [SupplyType.EquipmentBoxMiddle, ItemWayInfo.Default], static () => Wait(18), frames: 480),
    ];

    private static SupplyInfo? Box(SupplyType kind) => SupplyInfoDictionary.GetParam((int)kind);

    private static void Open(int count, int freeLeft)
    {
        PlayDataControl.I.SetData(StrConst.EquipmentBoxCountSmall, count);
        PlayDataControl.I.SetData(StrConst.EquipmentBoxCountMiddle, count);
        DailyDataControl.I.SetData(StrConst.EquipmentBoxPrefix + SupplyType.EquipmentBoxSmall, freeLeft);
    }

    private static void Wait(int count)
    {
        var equipment = STRItemDictionary.GetParamList().Where(static item => item.Type == STRItemType.ChangeToEquipment);
        var pieces = equipment.Select(static item => new UserItemData(item.id, 1)).ToArray();
        TempDataManager.Instance.AddTempPackages([.. Enumerable.Range(0, count).Select(i => pieces[i * 37 % pieces.Length])], keepPending: false);
    }
}
