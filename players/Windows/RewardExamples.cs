using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class RewardExamples : WindowExamples
{
    private const int Video = 2010;

    protected override IEnumerable<WindowExample> All =>
    [
        For<UniversalRewardUI>(New, [ItemWayInfo.Default, false, Video, false, 0, ""], static () => Wait(Gold(1200)), frames: 90),
        For<UniversalRewardUI>(New, [ItemWayInfo.Default, true, Video, false, 0, "1-3"], static () => Wait(MissionRewards), frames: 120),
        For<UniversalRewardUI>(Owner, [ItemWayInfo.Default, false, Video, false, 0, ""], static () => Wait(TwelveRewards), frames: 300),
        For<UniversalRewardUI>(New, Small(new ItemWayInfo(ItemWay.产出_游戏历程, "1,2")), static () => Wait(new(5204, 2), new(5208, 2)), frames: 40),
        For<UniversalRewardUI>(New, Small(ItemWayInfo.Default), static () => Wait(FiveRewards), frames: 40),
        For<UniversalRewardUI>(Owner, [ItemWayInfo.Default, true, 1019, true, 480, ""], static () => Wait(Gold(84200), new(3002, 2)), frames: 120),
    ];

    private static UserItemData[] MissionRewards => [Gold(300), new(2001, 12), new(3001, 3)];

    private static UserItemData[] FiveRewards => [Gold(1200), new(1002, 2), new(2001, 12), new(3001, 3), new(5003, 10)];

    private static UserItemData[] TwelveRewards
    {
        get
        {
            var items = STRItemDictionary.GetParamList().Where(static item => item.Type is STRItemType.ToName or STRItemType.ChangeToEquipment);
            var everyFourth = items.Where(static (_, place) => place % 4 == 0);
            return [.. everyFourth.Take(12).Select(static (item, place) => new UserItemData(item.id, place + 1))];
        }
    }

    // Arguments that let the window show the rewards in its small form.
    private static object?[] Small(ItemWayInfo way) => [way, false, Video, false, 0, "", true];

    private static UserItemData Gold(int count) => new(1001, count);

    private static void Wait(params UserItemData[] rewards) => TempDataManager.Instance.AddTempPackages(rewards, keepPending: false);
}
