/*
 * Supplies sample screens of the reward window in its full and its small form, with few to many
 * items. The rewards are not among the window's arguments: AddPendingRewards hands them to the
 * temporary data manager, so this must happen before the window opens. The arguments settle the
 * rest, such as the source of the items. Higher frame counts go with longer lists, which need more
 * time to appear.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class RewardExamples : WindowExamples
{
    private const int VideoId = 2010;

    protected override IEnumerable<WindowExample> All =>
    [
        For<UniversalRewardUI>(Beginner, [ItemWayInfo.Default, false, VideoId, false, 0, ""], static () => AddPendingRewards(Gold(1200)), frames: 90),
        For<UniversalRewardUI>(Beginner, [ItemWayInfo.Default, true, VideoId, false, 0, "1-3"], static () => AddPendingRewards(MissionRewards), frames: 120),
        For<UniversalRewardUI>(MaxedOut, [ItemWayInfo.Default, false, VideoId, false, 0, ""], static () => AddPendingRewards(TwelveRewards), frames: 300),
        For<UniversalRewardUI>(Beginner, GetSmallWindowArguments(new ItemWayInfo(ItemWay.产出_游戏历程, "1,2")),
            static () => AddPendingRewards(new(5204, 2), new(5208, 2)), frames: 40),
        For<UniversalRewardUI>(Beginner, GetSmallWindowArguments(ItemWayInfo.Default), static () => AddPendingRewards(FiveRewards), frames: 40),
        For<UniversalRewardUI>(MaxedOut, [ItemWayInfo.Default, true, 1019, true, 480, ""],
            static () => AddPendingRewards(Gold(84200), new(3002, 2)), frames: 120),
    ];

    /// <summary>
    /// Builds new items on each read, so no example can change those of another.
    /// </summary>
    private static UserItemData[] MissionRewards => [Gold(300), new(2001, 12), new(3001, 3)];

    private static UserItemData[] FiveRewards => [Gold(1200), new(1002, 2), new(2001, 12), new(3001, 3), new(5003, 10)];

    private static UserItemData[] TwelveRewards
    {
        get
        {
            // Keeps two item types; the positions used below count within this selection, not
            // within the whole table.
            var items = STRItemDictionary.GetParamList().Where(static item => item.Type is STRItemType.ToName or STRItemType.ChangeToEquipment);
            // Skips three of four items for variety: positions 0, 4, 8 and so on remain.
            var everyFourth = items.Where(static (_, place) => place % 4 == 0);
            // Counts run from 1 to 12: position 0 gets 1, position 4 gets 2, position 44 gets 12.
            // With fewer than 45 matching items the list is shorter than twelve.
            return [.. everyFourth.Take(12).Select(static (item, place) => new UserItemData(item.id, place + 1))];
        }
    }

    // Arguments that let the window show the rewards in its small form.
    private static object?[] GetSmallWindowArguments(ItemWayInfo way) => [way, false, VideoId, false, 0, "", true];

    /// <summary>
    /// Item 1001 is the gold entry, so callers state just the amount.
    /// </summary>
    private static UserItemData Gold(int count) => new(1001, count);

    private static void AddPendingRewards(params UserItemData[] rewards) => TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
}
