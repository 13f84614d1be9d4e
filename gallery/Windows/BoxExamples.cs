/*
 * Lists box reward windows for different players and box types. Each example first queues its
 * items through Wait, and those with more items get more frames.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Gallery.KnownPlayer;

namespace Pavik.Gallery;

internal sealed class BoxExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        For<BoxRewardsUI>(New, [SupplyType.Free, ItemWayInfo.Default], static () => Wait(1), frames: 40),
        For<BoxRewardsUI>(New, [SupplyType.EquipmentBoxSmall, ItemWayInfo.Default], static () => Wait(2), frames: 85),
        For<BoxRewardsUI>(Midway, [SupplyType.Ultimate, ItemWayInfo.Default], static () => Wait(4), frames: 240),
        For<BoxRewardsUI>(Owner, [SupplyType.EquipmentBoxMiddle, ItemWayInfo.Default], static () => Wait(18), frames: 480),
    ];

    /// <summary>
    /// Queues items rather than pausing. Steps of 37 spread the choice over the table: of 100
    /// pieces, four would be 0, 37, 74 and 11. An empty table would make the remainder throw.
    /// </summary>
    private static void Wait(int count)
    {
        var pieces = STRItemDictionary.GetParamList().Where(static item => item.Type == STRItemType.ChangeToEquipment).Select(static item => new UserItemData(item.id, 1)).ToArray();
        TempDataManager.Instance.AddTempPackages([.. Enumerable.Range(0, count).Select(i => pieces[i * 37 % pieces.Length])], keepPending: false);
    }
}
