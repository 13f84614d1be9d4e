/*
 * Runs the event window: four tabs, a pager through the ships, and draws of one or ten. Awake
 * binds the controls and picks the first ship and tab; after that RefreshTab switches tabs and
 * RefreshPage redraws the current one. Nearly everything about a ship goes through Call, which
 * depends on curShipIndex, so that index must be set before anything is drawn. A draw takes its
 * rewards at once in ShowBox, then a routine waits for the animation and shows them. The flag
 * canClick links these steps: it is false exactly while a draw is under way.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window of the event in which the player draws certain ships.
/// Opened with the event, and perhaps the number of a tab and the index of a ship.
/// </summary>
public sealed class CallOfShipUI : UIOrderBase
{
    /// <summary>
    /// These numbers are indexes into Tabs, so a change to the order there must be made here too.
    /// </summary>
    private const int ShipTab = 0;
    private const int PackTab = 1;
    private const int MissionTab = 2;
    private const int ShopTab = 3;
    private const int MultiDrawCount = 10;
    private const int DisplayedRewardCount = 4;
    private const int RuleCount = 3;
    private const float CallAnimationSeconds = 2.4f;

    private static readonly ItemWayInfo CallItemReason = new(ItemWay.产出_圣兽召唤抽卡, "");

    // The index of a tab in this list is its number, with which the window is opened.
    private static readonly (string Toggle, string Root)[] Tabs =
    [
        ("T_MainUI", "Tab_MainUI"), ("T_Pack", "Tab_Pack"), ("T_Daily", "Tab_Daily"), ("T_Shop", "Tab_Shop"),
    ];

    private readonly BoxShowItem[] displayedRewardCells = new BoxShowItem[DisplayedRewardCount];
    private StableRowOrder missionOrder = new();
    /// <summary>
    /// Starts at -1, which is no tab, so that the first RefreshTab isn't skipped even when it asks
    /// for tab 0.
    /// </summary>
    private int curTab = -1;
    private int curShipIndex;
    /// <summary>
    /// Has two uses: it blocks a second draw during the animation, and setting it to true makes the
    /// waiting routine stop early.
    /// </summary>
    private bool canClick = true;

    public CallOfShipUI() => Weight = 100;

    private static CallOfShipActControl CallOfShip => CallOfShipActControl.I;

    private static UniversalDrawControl UniversalDrawControl => UniversalDrawControl.I;

    private ActivityInfo_CallOfShip Activity => GetArg<ActivityInfo_CallOfShip>(0)!;

    private CallOfShipAct Call => Activity.callOfShipActs[curShipIndex];

    /// <summary>Shows one of the tabs: ships, packs, missions or the shop.</summary>
    /// <param name="page">The number of the tab, in this order, from 0.</param>
    public void RefreshTab(int page)
    {
        if (page == curTab || page < 0 || page >= Tabs.Length)
            return;
        // Must be set before the toggle is switched on below. The toggle's handler calls
        // RefreshTab again with the same page, and that call then returns at the check above.
        curTab = page;
        missionOrder = new StableRowOrder();
        Get<Toggle>(Tabs[page].Toggle).IsOn = true;
        foreach (var (place, (_, root)) in Tabs.Index())
            Get(root).SetActive(place == page);
        Get("img_time").SetActive(page > ShipTab);
        Get("Title").SetActive(page > ShipTab);
        RefreshPage();
    }

    /// <param name="keepPictures">Whether the name and the picture of the ship stay, because only the numbers have changed.</param>
    public void RefreshShip(int index, bool keepPictures)
    {
        // Must come first, because Call reads this index in all the lines that follow.
        curShipIndex = index;
        var ship = ShipShowDataDictionary.GetParam(Call.ShipId);
        var isOwned = PlayerShipControl.I.CheckOwnShip(Call.ShipId);
        Get("LockPart").SetActive(!isOwned);
        if (!keepPictures && ship is not null)
        {
            Get<Text>("img_mainui_Title").Content = LangText.GetText(Call.title);
            Get<LargeDrawing>("img_mainui_Ship").Show(ship, PlayerShipControl.I.GetShipData(ship.id)?.Star ?? 1);
            Get<Image>("img_sure").SetSpriteAuto(Call.sprite);
        }

        var sureAfter = UniversalDrawControl.GetOrignalDrawConfig(Call.DrawType)?.BigGuarantee ?? 0;
        // The row gets one less than the guarantee: 79 for a guarantee of 80. Without a draw
        // configuration sureAfter is 0, and Math.Max keeps the result from becoming -1.
        Get<KitMarkRow>("Calls").Show(UniversalDrawControl.GetDrawProgress(Call.DrawType, isBig: true), Math.Max(0, sureAfter - 1));
        Get<Text>("text_baodiTips").Content = LangText.GetFormat(
            "CallOfShipBox", UniversalDrawControl.GetDrawLeftTime(Call.DrawType, isBig: true), LangText.GetText(ship?.name ?? ""));
    }

    public void RefreshBoxShow(int index)
    {
        var rewards = Activity.callOfShipActs[index].RewardReview;
        // RewardReview is a flat list of pairs of id and count. Cell 0 takes entries 0 and 1, cell
        // 3 takes entries 6 and 7, so the list needs at least eight numbers or the slice throws.
        for (var i = 0; i < DisplayedRewardCount; i++)
            displayedRewardCells[i].SetData(rewards[(2 * i)..(2 * i + 2)]);
        // The prices come from the ship at curShipIndex, not from the index given here, so
        // RefreshShip has to run first, as it does in RefreshMainUI.
        RefreshDrawPrices();
    }

    public void RefreshMainUI(int index)
    {
        RefreshShip(index, keepPictures: false);
        RefreshBoxShow(index);
    }

    public void ChangeShipPage(bool forward)
    {
        var count = Activity.callOfShipActs.Count;
        // Going back adds count - 1 instead of subtracting 1, so the sum can't be negative. With
        // three ships, going back from ship 0 gives (0 + 2) % 3 = 2, and going forward from ship 2
        // gives 0.
        RefreshMainUI((curShipIndex + (forward ? 1 : count - 1)) % count);
    }

    public void RefreshPackUI() => Cells<CallOfShipPackItem>("PackItem_Content").Show(Activity.PackIds, static (cell, pack) => cell.SetData(pack));

    public void RefreshDailyUI()
    {
        var isOpen = CallOfShip.CheckDailMissionMission();
        Get("text_DailyFinish").SetActive(!isOpen);
        Get("img_dailyMask").SetActive(!isOpen);
        Activity.SortMissionIds();
        Cells<CallOfShipDailyItem>("DailyItem_content").Show(missionOrder.KeepOrder(Activity.DailyIds), static (cell, mission) => cell.SetData(mission));
    }

    public void RefreshShopUI()
    {
        ShowOwnedCount("text_TokeNum", CallOfShipActControl.ShopTokenId);
        Cells<CallOfShipShopItem>("ShopItem_Content").Show(Activity.ShopIds, static (cell, goods) => cell.SetData(goods));
    }

    /// <summary>Hides the tab of the missions once they have ended.</summary>
    public void HideDailyTab()
    {
        if (CallOfShip.CheckDailMissionMission())
            return;
        Get(Tabs[MissionTab].Toggle).SetActive(false);
        // The page of a hidden tab would stay on screen, so the window moves to the ships.
        if (curTab == MissionTab)
            RefreshTab(ShipTab);
    }

    /// <summary>Ends the animation of a draw, so that the player sees at once what the draw has brought.</summary>
    public void JumpBoxAni() => canClick = true;

    public override void OnWakeup()
    {
        RedDotCtr.I.NotifyAll(RedDotType.CosFreePack);
        RedDotCtr.I.NotifyAll(RedDotType.CosDailyMission);
        // During a draw the redraw is left to FinishCallAfterAnimation, which updates the ship and
        // the prices when it ends.
        if (canClick)
            RefreshPage();
        HideDailyTab();
    }

    protected override void Awake()
    {
        base.Awake();
        // Without ships, Call would have nothing to index, and the Math.Clamp below would throw
        // because its upper bound would be -1.
        if (Activity.callOfShipActs.Count == 0)
        {
            Log.Error($"Event {Activity.Id} has no ships to call, so its window closes.");
            CloseSelf();
            return;
        }

        foreach (var (place, (toggle, _)) in Tabs.Index())
            Get<Toggle>(toggle).Changed.Add(isOn =>
            {
                if (isOn)
                    RefreshTab(place);
            });
        // The cells wrap objects that are already in the window. They must exist before
        // RefreshTab, which fills them when it opens the ship tab.
        for (var i = 0; i < DisplayedRewardCount; i++)
        {
            displayedRewardCells[i] = new BoxShowItem();
            displayedRewardCells[i].InstantiateNoNewItem(Get("BoxShow").Transform.GetChild(i).SceneObject);
        }

        BindButtons();
        curShipIndex = Math.Clamp(GetArg<int?>(2) ?? 0, 0, Activity.callOfShipActs.Count - 1);
        if (CallOfShip.CheckDailMissionMission())
            CallOfShip.FinishDailyMissions(Activity.DailyIds);
        // First marks the goals for ships that the player has reached, because only marked goals are counted.
        CallOfShip.CheckShipUpstarMissionFinish(Activity.UpstarIds);
        ShowShipGoalBadge();
        // A tab number out of range is moved to the nearest tab, so 7 opens the shop.
        RefreshTab(Math.Clamp(GetArg<int?>(1) ?? ShipTab, ShipTab, ShopTab));
        // Comes after RefreshTab, so that a window opened on the missions after their end falls
        // back to the ships.
        HideDailyTab();
        CallEveryFrame(UpdataTime);
        ShowOwnedCount("Diamonds", Currency.Diamonds);
        Listen(MyGlobalEventType.UserData_Change, _ => ShowOwnedCount("Diamonds", Currency.Diamonds));
        Listen(MyGlobalEventType.ActiveEnterItemHide, args =>
        {
            if (args is [int id, ..] && id == Activity.Id)
                CloseSelf();
        });
    }

    private static string FormatRemainingTime(int seconds) => LangText.GetFormat("Left_Time", DateTools.FormatToDay(seconds));

    private static void ShowRewards() => TempDataManager.Instance.ShowReserved<CallOfShipUI>(ItemWayInfo.Default);

    private static void ShowRules()
        => UIModule.Show<UniversalRuleUI>(Enumerable.Range(1, RuleCount).Select(static i => LangText.GetText($"Call_Tip{i}")).ToList());

    private void BindButtons()
    {
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("btn_mainui_tips").AddClick(ShowRules);
        Get<Button>("btn_nextShip").AddClick(() => ChangeShipPage(forward: true));
        Get<Button>("btn_lastShip").AddClick(() => ChangeShipPage(forward: false));
        Get("btn_nextShip").SetActive(Activity.callOfShipActs.Count > 1);
        Get("btn_lastShip").SetActive(Activity.callOfShipActs.Count > 1);
        Get<Button>("btn_TryShip").AddClick(StartTrialBattle);
        Get<Button>("btn_upstar").AddClick(() => CallOfShip.ShowUpgraderUI(Activity.UpstarIds, curShipIndex));
        Get<Button>("btn_shop").AddClick(() => RefreshTab(PackTab));
        Get<Button>("btn_jumpBox").AddClick(JumpBoxAni);
        Get<Button>("btn_Once").AddClick(() => ShowBox(1));
        Get<Button>("btn_Ten").AddClick(() => ShowBox(MultiDrawCount));
        Get<KitButton>("btn_Ten").SetText(LangText.GetFormat("callOfShipBoxCount", MultiDrawCount));
    }

    private void ShowShipGoalBadge() => Get<KitBadge>("ShipUpstar_reddot").Show(CallOfShip.CountClaimableShipGoals(Activity.UpstarIds));

    private void RefreshPage()
    {
        switch (curTab)
        {
            case ShipTab:
                RefreshMainUI(curShipIndex);
                ShowShipGoalBadge();
                break;
            case PackTab:
                RefreshPackUI();
                break;
            case MissionTab:
                RefreshDailyUI();
                break;
            case ShopTab:
                RefreshShopUI();
                break;
        }
    }

    private void ShowOwnedCount(string counter, int item)
        => Get<KitCounter>(counter).Show(STRItemDictionary.GetParam(item)?.Sprite ?? "", UserItemControl.I.GetItemNum(item));

    private void RefreshDrawPrices()
    {
        ShowOwnedCount("text_BoxTokeNum", CallOfShipActControl.BoxTokenId);
        // Each ship's draw type names the item that pays, at one unit per draw. Without a
        // configuration the id is 0.
        var paidWith = UniversalDrawControl.GetOrignalDrawConfig(Call.DrawType)?.PayId ?? 0;
        Get<KitButton>("btn_Once").SetPrice(new UserItemData(paidWith, 1));
        Get<KitButton>("btn_Ten").SetPrice(new UserItemData(paidWith, MultiDrawCount));
    }

    private void StartTrialBattle()
    {
        // The last list holds the event, the tab and the ship index in the order in which Awake
        // reads the window's arguments. Keep the two in step.
        if (ShipShowDataDictionary.GetParam(Call.ShipId) is { } ship)
            HomeControl.I.EnterBattle(
                ship.MissionID, [ship.Trial], [0], [], BattleMode.TrialMode, UIEnum.CallOfShipMainUI, null, [Activity, curTab, curShipIndex]);
    }

    private void ShowBox(int count)
    {
        if (!canClick)
            return;
        canClick = false;
        var rewards = CallOfShip.TryAddBoxRewards(Call.DrawType, count);
        if (rewards.Count == 0)
        {
            // No rewards means that no draw took place and no routine will start, so the lock must
            // be released here or the buttons would stay dead.
            canClick = true;
            return;
        }

        var isRare = UniversalDrawControl.GetDrawGuarenteeState(Call.DrawType, rewards).IsBig;
        if (isRare)
            GameStatistics.ReportItemEvents(ReportItemEvent.ItemGet, Call.ShipId, CallItemReason, 1, withRemaining: false);
        Get("eff_rare").SetActive(isRare);
        SetCallInProgress(isOnItsWay: true);
        AutoSound.PlaySound(AudioDefine.ui_box02_2033);
        // The window's own routines end when the player closes it, so this one runs elsewhere. Otherwise the rewards wouldn't be shown.
        UpdateManager.Instance.StartRoutine(FinishCallAfterAnimation());
    }

    /// <summary>
    /// Every call with true needs a later one with false, or the player is left without tabs and a
    /// back button.
    /// </summary>
    private void SetCallInProgress(bool isOnItsWay)
    {
        Get("img_boxmask").SetActive(isOnItsWay);
        Get("Tab_MainUI").SetActive(!isOnItsWay);
        Get("Tabs").SetActive(!isOnItsWay);
        Get("Btn_Back").SetActive(!isOnItsWay);
    }

    private IEnumerator FinishCallAfterAnimation()
    {
        // The wait ends after 2.4 seconds, on a skip through canClick, or when the window is
        // disposed. Unscaled time keeps its length independent of the game's time scale.
        for (var waited = 0f; waited < CallAnimationSeconds && !canClick && !m_isDispose; waited += Time.UnscaledDelta)
            yield return null;
        canClick = true;
        // The window can close during the wait, for instance when the event is hidden, and its
        // controls must not be touched then.
        if (!m_isDispose)
        {
            SetCallInProgress(isOnItsWay: false);
            RefreshShip(curShipIndex, keepPictures: true);
            RefreshDrawPrices();
        }

        ShowRewards();
    }

    private void UpdataTime()
    {
        var untilClose = FormatRemainingTime(CallOfShip.GetLastTime());
        Get<Text>("text_mainui_time").Content = untilClose;
        // The missions have an end of their own, so this text shows their remaining time on the
        // mission tab and the event's on the others.
        Get<Text>("text_DailyTime").Content = curTab == MissionTab ? FormatRemainingTime(CallOfShip.GetDailyMissionLastTime()) : untilClose;
    }
}
