/*
 * Follows rewards from the list of waiting packages in TempDataManager to the player's items. A
 * draw or a sweep puts its rewards in that list, and a window or strip shows them and hands them
 * over when it is closed. The tests bring in other rewards in between, or end the program, and
 * then check which packages still wait and what the player owns. TotalGold counts both places, so
 * it doesn't matter how far the gold has come.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests that each window with rewards shows and gives only its own rewards, even if other rewards come in the meantime.</summary>
public sealed class RewardShowingTests : IDisposable
{
    private const int TicketItemId = 1005, SignalItemId = 3005, AlloyItemId = 2001;
    private const int ShipCallId = 2;

    // For each kind of draw: what opens its window, and the button that draws.
    private static readonly Dictionary<string, (Action Open, Func<SceneObject?> Button)> PrizeDraws = new()
    {
        ["wheel"] = (static () => UIModule.Show<LuckyDrawUI>(), static () => WindowActions.FindWindow<LuckyDrawUI>()?.Get("Btn_Free")),
        ["tasks"] = (static () =>
        {
            // Gives the player just enough points for a draw.
            DailyDataManager.Instance.SetData(StrConst.ActivityLevelData, TasksControl.RequiredWheelPoints);
            UIModule.Show<ActivityWheelUI>();
        }, static () => WindowActions.FindWindow<ActivityWheelUI>()?.Get("Btn_Draw")),
        ["crew"] = (static () => UIModule.Show<ShopUI>(SelectType.Pilot),
            static () => WindowActions.FindWindow<ShopUI>()?.Get("Content_Pilot").GetComponent<IUIoutlet>()!.GetObjectsByName()["Btn_DrawOnce"]),
        ["ships"] = (static () =>
        {
            // Pays for the single draw.
            UserItemControl.I.OnlyAddItem(SignalItemId, 1);
            // The activity has to be active before its information can be fetched for the window.
            ActivitySystem.I.AddActiveInfo(ShipCallId);
            UIModule.Show<CallOfShipUI>(ActivitySystem.I.GetTargetActivityInfo(ShipCallId));
        }, static () => WindowActions.FindWindow<CallOfShipUI>()?.Get("btn_Once")),
    };

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(prepare: static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>
    /// This is the game's own list, which changes as rewards are given; copy it to compare it
    /// later.
    /// </summary>
    private static List<UserTempPackage> WaitingRewards => TempDataManager.Instance.GetMyTempPackages();

    private static int TotalGold
        => UserItemControl.I.GetItemNum(Gold) + WaitingRewards.Where(static reward => reward.mItemID == Gold).Sum(static reward => reward.mItemNum);

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The wheel's factor applies to the gold from the sweep and not to the gold held before. With
    /// 1000 held, a loot of 50 and a factor of 3, the player ends with 1150.
    /// </summary>
    [Fact]
    public void TheVictoryWheelMultipliesOnlyTheLootOfASweep()
    {
        foreach (var id in Enumerable.Range(1001, 5))
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(id)!);
        Array.ForEach([TicketItemId, Energy], static item => UserItemControl.I.OnlyAddItem(item, 100));
        player.CloseAndRestart();
        // Measured after the restart, so that gold which came with it isn't taken for loot.
        var before = TotalGold;
        MissionSweep.TrySweep(MissionDictionary.GetParam(1001)!);
        var loot = TotalGold - before;
        player.Game.TakeRewards();
        player.Game.Press<WinUI>("btnDouble");
        // Read after btnDouble has been pressed and before the rewards are taken, while the window
        // is still there. The check that it is above 1 matters, since a factor of 1 would hide a
        // missing multiplication.
        var factor = WindowActions.FindWindow<WinUI>()!.Get<VictoryWheel>("VictoryWheel").GetRWconunt();
        player.Game.Press<WinUI>("btnlingqu");
        Assert.Equal((true, before + (int)(loot * factor)), (factor > 1, UserItemControl.I.GetItemNum(Gold)));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData("wheel")]
    [InlineData("tasks")]
    [InlineData("crew")]
    [InlineData("ships")]
    public void DrawnRewardsWaitWhileOtherRewardsAreShown(string draw)
    {
        PrizeDraws[draw].Open();
        player.Game.Press(PrizeDraws[draw].Button);
        // A copy, because the waiting list is emptied later in the test.
        UserTempPackage[] drawn = [.. WaitingRewards];
        GiveRewards(new UserItemData(Gold, 7));
        // Takes the 7 gold alone. The drawn packages must still wait, unchanged and in order,
        // until the second call takes them.
        player.Game.TakeRewards();
        Assert.Equal(drawn, WaitingRewards);
        // Without this, a draw that gave nothing would pass, as two empty lists are equal.
        Assert.NotEmpty(drawn);
        player.Game.TakeRewards();
        Assert.Empty(WaitingRewards);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ADrawnRewardIsGivenOnceEvenIfTheProgramEnds()
    {
        PrizeDraws["wheel"].Open();
        player.Game.Press(PrizeDraws["wheel"].Button);
        var drawn = Assert.Single(WaitingRewards);
        var held = UserItemControl.I.GetItemNum(drawn.mItemID);
        // Saves while the drawn reward still waits, then the program is killed before it is given.
        // After the restart the reward must be held and the draw counted once.
        CloudSaveManager.Instance.SaveToCloud();
        player.CloseAndRestart(isKilled: true);
        Assert.Equal((held + drawn.mItemNum, 1), (UserItemControl.I.GetItemNum(drawn.mItemID), LuckyDrawControl.I.CurRollCount));
    }

    [Theory]
    [InlineData(typeof(BoxRewardsUI), "Btn_Obtain")]
    [InlineData(typeof(ShipRaceSettleUI), "btnlingqu")]
    public void ARewardWindowKeepsItsRewardsWhileAStripIsShown(Type window, string button)
    {
        // These 7 gold belong to the strip. They must not show up among the rewards of the window
        // that opens next.
        GiveRewards(new UserItemData(Gold, 7));
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        // Adds rewards and opens the next window at once, as if the player had pressed a button before the strip with the rewards could be seen.
        TempDataManager.Instance.AddTempPackages([new UserItemData(AlloyItemId, 3), new UserItemData(Gold, 5)], keepPending: true);
        var opened = UIModule.Open(window.Namespace!, window.Name)!;
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is null);
        // The strip has closed and given its own gold, so just the 3 and 5 added for the window
        // are left.
        Assert.Equal([3, 5], WaitingRewards.Select(static reward => reward.mItemNum));
        // Returns no button until the window has its instance, so the press waits for it.
        player.Game.Press(() => opened.isInstance ? opened.Get(button) : null);
        Assert.Empty(WaitingRewards);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void RewardsArrivingWhileHomeIsBusyAreAllShown()
    {
        PopUpManager.Instance.Clear();
        GameHistoryControl.I.ObtainRewards([1]);
        // Noted before more of the same item arrives. If the goal gives 50, the strip has to show
        // x57 for both together.
        var goal = WaitingRewards[0].mItemNum;
        GiveRewards(new UserItemData(WaitingRewards[0].mItemID, 7), new UserItemData(AlloyItemId, 3));
        PopUpManager.Instance.StartCheck();
        player.Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        var told = WindowActions.FindWindow<UniversalRewardUI>()!.gameObject.GetComponentsInChildren<Text>().Select(static text => text.Content).ToArray();
        Assert.Superset(new HashSet<string> { $"x{goal + 7}", "x3" }, told.ToHashSet());
        // The line about the story would be wrong for a strip that also holds rewards from
        // elsewhere.
        Assert.DoesNotContain(told, static line => line.Contains("your story"));
    }

    private static void GiveRewards(params UserItemData[] rewards) => TempDataManager.Instance.ShowAndGive(rewards, ItemWayInfo.Default);
}
