/*
 * The pilot windows are played through as a player would do it, with presses on named buttons,
 * while currencies and progress are written straight to the game's data. The long test goes from
 * unlocking over upgrading and a new star to claiming goals, and each step relies on the items and
 * windows left by the one before. It gives exact amounts, so that the remainders prove what was
 * paid. The shorter tests cover the order of goals, the way from a goal to its window, and a pilot
 * whose table rows are missing.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class PilotWindowTests : IDisposable
{
    private const int WickPilotId = 1;
    private const int CrewUnlockMissionId = 1007;
    private const int NotesItemId = 3001;

    private readonly PlayerRun player = new();

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static PilotShowConfig PilotRow => PilotShowConfigDictionary.GetParam(WickPilotId)!;

    private static bool IsHomeBadgeShown
        => WindowActions.FindWindow<UserStateUI>()!.Get("CommenEnterItem").Transform.Find("Enter/Badge")!.SceneObject.ActiveSelf;

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void APilotCanBeUnlockedUpgradedAndEarnsCrewGoals()
    {
        // The crew mission must count as passed before the home screen is refreshed, or the pilot
        // entry would stay locked.
        PlayDataManager.Instance.SetData(StrConst.P_M2 + CrewUnlockMissionId, (int)MissionFinishState.Pass);
        // UnlockItems holds the item id first and the amount second. Exactly that amount is given,
        // so 0 must be left after unlocking.
        var badges = PilotRow.UnlockItems[0];
        badges.GiveToPlayer(PilotRow.UnlockItems[1]);
        // The items were added behind the interface's back, so the message tells it to look again
        // before the badge is checked.
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        WindowActions.FindWindow<UserStateUI>()!.SwitchBtnList(true);
        Assert.True(IsHomeBadgeShown);

        Game.PressEntryInGroup("CommenEnterItem", "btn_Pilot");
        Game.Press<PilotMainUI>("Btn_Unlock");
        Game.Press<PilotShowUI>("Btn_Close");
        Assert.Equal((true, 0), (PilotControl.I.CheckOwnPilot(WickPilotId), UserItemControl.GetItemNum(badges)));
        Assert.True(WindowActions.FindWindow<PilotMainUI>()!.Get("Btn_Book").GetComponentInChildren<KitBadge>(includeInactive: true)!.SceneObject.ActiveSelf);

        var pilot = PilotControl.I.GetPilotData(WickPilotId)!;
        var level = pilot.GetPilotLevelConfig()!;
        // One note is worth 100 experience, and the division rounds up: for 250 experience, (250 +
        // 99) / 100 = 3 notes, which leaves 300 - 250 = 50 over.
        var notes = (level.Exp + 99) / 100;
        // Extra notes towards the following level, which one press of the upgrade button must
        // leave unspent.
        var more = pilot.GetNextLevelConfig()!.Exp / 100;
        NotesItemId.GiveToPlayer(notes + more);
        UserItemControl.OnlyAddItem(Gold, 100000);
        Game.Press<PilotMainUI>("Btn_Upgrade");
        Assert.Equal((2, more, notes * 100 - level.Exp), (pilot.Level, UserItemControl.GetItemNum(NotesItemId), PlayDataControl.I.GetData(StrConst.PilotExp_)));

        var star = pilot.GetPilotStarConfig()!.Consume;
        // In the star's cost, index 1 is the number of badges and index 3 the gold. The extra 1000
        // must remain, which shows that the cost was taken once.
        badges.GiveToPlayer(star[1] + 1000);
        var gold = UserItemControl.GetItemNum(Gold);
        Game.Press<PilotMainUI>("Btn_StarUp");
        // Submits a second time straight after the press, as in a quick double click. It must
        // neither add another star nor take the price again.
        WindowActions.FindWindow<PilotMainUI>()!.Get<Button>("Btn_StarUp").OnSubmit();
        Game.Press<PilotShowUI>("Btn_Close");
        Assert.Equal((2, 1000, gold - star[3]), (pilot.Star, UserItemControl.GetItemNum(badges), UserItemControl.GetItemNum(Gold)));
        // The remaining badges could pay for a further star, so they are removed before the home
        // badge is expected to go out.
        UserItemControl.ForceUse(ItemWayInfo.Default, [badges, int.MaxValue], showLack: false);

        Game.Press<PilotMainUI>("Btn_Book");
        Game.Press<PilotBookUI>("Btn_Reward");
        Game.RunUntil(static () => WindowActions.FindWindow<PilotRewardUI>() is not null);
        var diamonds = UserItemControl.GetItemNum(Diamonds);
        // Collected into an array before claiming, because the states change with each claim.
        // State 1 means ready to claim.
        var goals = PilotControl.I.CollectRewards.Keys
            .Select(static chain => PilotControl.I.GetCurCollect(chain)!)
            .Where(static goal => PilotControl.I.GetMissionState(goal.id) == 1).ToArray();
        Assert.NotEmpty(goals);
        while (PilotControl.I.CheckMissionRedDot())
            ClaimReward();
        // Index 3 of Rewards is the number of diamonds. The sum holds only while claiming a goal
        // does not make the next one in its chain claimable, as the loop would take that reward
        // too.
        Assert.Equal(diamonds + goals.Sum(static goal => goal.Rewards[3]), UserItemControl.GetItemNum(Diamonds));

        // Leftover notes could pay for an upgrade and keep the home badge lit, so they go as well.
        UserItemControl.ForceUse(ItemWayInfo.Default, [NotesItemId, int.MaxValue], showLack: false);
        Game.Press<PilotRewardUI>("Btn_Close");
        Game.Press<PilotBookUI>("Btn_Back");
        Game.Press<PilotMainUI>("Btn_Back");
        Game.RunUntil(static () => WindowActions.FindWindow<PilotMainUI>() is null);
        Assert.False(IsHomeBadgeShown);
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void GoalsToClaimStandFirstAndThoseAlreadyClaimedLast()
    {
        PilotCollectReward[][] chains = [.. PilotControl.I.CollectRewards.Values.Select(static chain => chain.ToArray())];
        // The first chain is claimed (2) and the last has a goal to claim (1). This is the reverse
        // of the wanted order, so the list passes only if it really sorts by state.
        Array.ForEach(chains[0], static goal => PlayDataControl.I.SetData($"PCR_{goal.id}", 2));
        PlayDataControl.I.SetData($"PCR_{chains[^1][0].id}", 1);
        FerroxEntry.GetModule<UIModule>().Show<PilotRewardUI>();
        Game.RunUntil(static () => WindowActions.FindWindow<PilotRewardUI>() is not null);
        // Sorted by place among the siblings, because the cells may be found in another order than
        // they are shown.
        var shown = WindowActions.FindWindow<PilotRewardUI>()!.Cells<PilotMissionItem>("Content").OrderBy(static cell => cell.transform.SiblingIndex).ToArray();
        Assert.Equal((true, true), (shown[0].Get("Btn_Claim").ActiveSelf, shown[^1].Get("Btn_Claimed").ActiveSelf));
    }

    [Fact]
    public void ALevelGoalLeadsToThePilotWindow()
    {
        PlayDataManager.Instance.SetData(StrConst.P_M2 + CrewUnlockMissionId, (int)MissionFinishState.Pass);
        FerroxEntry.GetModule<UIModule>().Show<PilotMainUI>();
        // Opened on top of the pilot window, so that following the goal has to close it and bring
        // back the window below.
        FerroxEntry.GetModule<UIModule>().Show<PilotRewardUI>();
        Game.RunUntil(static () => WindowActions.FindWindow<PilotRewardUI>() is not null);
        var way = WindowActions.FindWindow<PilotRewardUI>()!.Cells<PilotMissionItem>("Content")
            .Select(static cell => cell.Get<KitButton>("Btn_Go"))
            .Single(static button => button.Label!.Content == "Level up");
        Game.RunFrames(30);
        Game.Tap(way.SceneObject);
        Game.RunUntil(static () => WindowActions.FindWindow<PilotRewardUI>() is null);
        Assert.True(UIOrderManager.Instance.isTop(typeof(PilotMainUI).FullName!));
    }

    [Fact]
    public void APilotWithMissingTableRowsDoesNotBreakTheWindow()
    {
        // The row names a prefab that does not exist, and no level or star rows are added for
        // pilot 99.
        TestRows.AddRows(PilotShowConfigDictionary.Instance, """{"id":99,"Rare":1,"PilotIcon":"pilot_wick","PilotPrefab":"Gone","EffectIcon":"skill_wick"}""");
        PilotControl.I.GetAllPilot().Add(99, new UserPilotData(99, 1, 1));
        FerroxEntry.GetModule<UIModule>().Show<PilotMainUI>();
        Game.RunUntil(static () => WindowActions.FindWindow<PilotMainUI>() is not null);
        MsgDispatcher.SendMessage(MyGlobalEventType.ChangePilot, 99);
        Game.RunFrames(60);
        Game.Press<PilotMainUI>("Btn_Back");
        Game.RunUntil(static () => WindowActions.FindWindow<PilotMainUI>() is null);
        // Other errors may be logged, since the prefab is missing; only exceptions count as a
        // failure.
        Assert.DoesNotContain(Game.Errors, static line => line.Contains("Exception"));
    }

    private void ClaimReward()
    {
        // The button is looked up anew for each claim, because claiming changes the list.
        var button = FindClaimButton();
        // Waits until the button can really be hit, for example after a window or animation has
        // stopped covering it.
        Game.RunUntil(() => TapHitTest.FindTapPosition(button) is not null);
        Game.Tap(button);
        Game.TakeRewards();
    }

    /// <summary>
    /// First throws if no button can be claimed, so ClaimReward may be called only while the red
    /// dot is on.
    /// </summary>
    private static SceneObject FindClaimButton()
        => WindowActions.FindWindow<PilotRewardUI>()!.Get("Content").GetComponentsInChildren<KitButton>()
            .First(static button => button.Look == ButtonLook.Take).SceneObject;
}
