using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests that each window with rewards shows and gives only its own rewards, even if other rewards come in the meantime.</summary>
public sealed class RewardShowingTests : IDisposable
{
    private const int Ticket = 1005, Signal = 3005, Alloy = 2001;
    private const int TheCall = 2;

    // For each kind of draw: what opens its window, and the button that draws.
    private static readonly Dictionary<string, (Action Open, Func<SceneObject?> Button)> Draws = new()
    {
        ["wheel"] = (static () => Windows.Show<LuckyDrawUI>(), static () => WindowHands.Find<LuckyDrawUI>()?.Get("Btn_Free")),
        ["tasks"] = (static () =>
        {
            DailyDataManager.Instance.SetData(StrConst.ActivityLevelData, TasksControl.RequiredWheelPoints);
            Windows.Show<ActivityWheelUI>();
        }, static () => WindowHands.Find<ActivityWheelUI>()?.Get("Btn_Draw")),
        ["crew"] = (static () => Windows.Show<ShopUI>(SelectType.Pilot),
            static () => WindowHands.Find<ShopUI>()?.Get("Content_Pilot").GetComponent<IUIoutlet>()!.GetObjectsByName()["Btn_DrawOnce"]),
        ["ships"] = (static () =>
        {
            UserItemControl.I.OnlyAddItem(Signal, 1);
            ActivitySystem.I.AddActiveInfo(TheCall);
            Windows.Show<CallOfShipUI>(ActivitySystem.I.GetTargetActivityInfo(TheCall));
        }, static () => WindowHands.Find<CallOfShipUI>()?.Get("btn_Once")),
    };

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(prepare: static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static List<UserTempPackage> Waiting => TempDataManager.Instance.GetMyTempPackages();

    private static int Worth
        => UserItemControl.I.GetItemNum(Gold) + Waiting.Where(static reward => reward.mItemID == Gold).Sum(static reward => reward.mItemNum);

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheVictoryWheelMultipliesOnlyTheLootOfASweep()
    {
        foreach (var id in Enumerable.Range(1001, 5))
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(id)!);
        Array.ForEach([Ticket, Energy], static item => UserItemControl.I.OnlyAddItem(item, 100));
        player.Return();
        var before = Worth;
        MissionSweep.TrySweep(MissionDictionary.GetParam(1001)!);
        var loot = Worth - before;
        player.Game.TakeRewards();
        player.Game.Press<WinUI>("btnDouble");
        var factor = WindowHands.Find<WinUI>()!.Get<VictoryWheel>("VictoryWheel").GetRWconunt();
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
        Draws[draw].Open();
        player.Game.Press(Draws[draw].Button);
        UserTempPackage[] drawn = [.. Waiting];
        Give(new UserItemData(Gold, 7));
        player.Game.TakeRewards();
        Assert.Equal(drawn, Waiting);
        Assert.NotEmpty(drawn);
        player.Game.TakeRewards();
        Assert.Empty(Waiting);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void ADrawnRewardIsGivenOnceEvenIfTheProgramEnds()
    {
        Draws["wheel"].Open();
        player.Game.Press(Draws["wheel"].Button);
        var drawn = Assert.Single(Waiting);
        var held = UserItemControl.I.GetItemNum(drawn.mItemID);
        CloudSaveManager.Instance.SaveToCloud();
        player.Return(isKilled: true);
        Assert.Equal((held + drawn.mItemNum, 1), (UserItemControl.I.GetItemNum(drawn.mItemID), LuckyDrawControl.I.CurRollCount));
    }

    [Theory]
    [InlineData(typeof(BoxRewardsUI), "Btn_Obtain")]
    [InlineData(typeof(ShipRaceSettleUI), "btnlingqu")]
    public void ARewardWindowKeepsItsRewardsWhileAStripIsShown(Type window, string button)
    {
        Give(new UserItemData(Gold, 7));
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        // Adds rewards and opens the next window at once, as if the player had pressed a button before the strip with the rewards could be seen.
        TempDataManager.Instance.AddTempPackages([new UserItemData(Alloy, 3), new UserItemData(Gold, 5)], keepPending: true);
        var opened = Windows.Open(window.Namespace!, window.Name)!;
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is null);
        Assert.Equal([3, 5], Waiting.Select(static reward => reward.mItemNum));
        player.Game.Press(() => opened.isInstance ? opened.Get(button) : null);
        Assert.Empty(Waiting);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void RewardsArrivingWhileHomeIsBusyAreAllShown()
    {
        PopUpManager.Instance.Clear();
        GameHistoryControl.I.Obtain([1]);
        var goal = Waiting[0].mItemNum;
        Give(new UserItemData(Waiting[0].mItemID, 7), new UserItemData(Alloy, 3));
        PopUpManager.Instance.StartCheck();
        player.Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        var told = WindowHands.Find<UniversalRewardUI>()!.gameObject.GetComponentsInChildren<Text>().Select(static text => text.Content).ToArray();
        Assert.Superset(new HashSet<string> { $"x{goal + 7}", "x3" }, told.ToHashSet());
        Assert.DoesNotContain(told, static line => line.Contains("your story"));
    }

    private static void Give(params UserItemData[] rewards) => TempDataManager.Instance.Give(rewards, ItemWayInfo.Default);
}
