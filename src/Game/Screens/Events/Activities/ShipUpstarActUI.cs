namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Rewards the player for making ships stronger. Opened with the ids of <see cref="ShipUpstarAct"/> rows, the index of the ship to show first, and the event
/// that decides how long this lasts.
/// </summary>
public sealed class ShipUpstarActUI : UIOrderBase
{
    private const int MaxShips = 3;

    private StableRowOrder rowOrder = new();
    private List<int> actIds = [];
    private int[] missionIds = [];
    private int selectedTabIndex = -1;

    public ShipUpstarActUI() => Weight = 110;

    private static CallOfShipActControl CallOfShipActControl => CallOfShipActControl.I;

    public void SwitchTab(int index)
    {
        if (index == selectedTabIndex || index < 0 || index >= actIds.Count)
            return;
        selectedTabIndex = index;
        Get<Toggle>($"btn_ship{index + 1}").IsOn = true;
        RefreshShipById(actIds[index]);
    }

    /// <summary>Shows the goals of the selected ship, claimable rewards first. The order stays the same until the player selects another ship.</summary>
    public void RefreshMissions()
    {
        var goals = rowOrder.KeepOrder(CallOfShipActControl.SortShipUpstarMissionList(missionIds))
            .Select(UpstarActMissionDictionary.GetParam).OfType<UpstarActMission>();
        Cells<ShipUpstarActMissionItem>("upContent").Show(goals, (cell, goal) => cell.SetData(goal, selectedTabIndex));
    }

    public void RefreshRedDot()
    {
        for (var i = 0; i < Math.Min(actIds.Count, MaxShips); i++)
            Get<KitBadge>($"Reddot{i + 1}").Show(CallOfShipActControl.CountClaimableShipGoals([actIds[i]]));
    }

    public override void OnWakeup()
    {
        // The player may have made the ship stronger in another window.
        RefreshMissionStates();
        RefreshMissions();
        RefreshRedDot();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        actIds = GetArg<List<int>>(0) ?? [];
        RefreshMissionStates();
        Get("tab").SetActive(actIds.Count > 1);
        for (var i = 0; i < MaxShips; i++)
        {
            var place = i;
            var toggle = Get<Toggle>($"btn_ship{i + 1}");
            toggle.SceneObject.SetActive(i < actIds.Count);
            if (i < actIds.Count)
                Get<Text>($"text_ship{i + 1}").Content = LangText.GetText(FindActOrFirst(actIds[i])?.Title ?? "");
            toggle.Changed.Add(isOn =>
            {
                if (isOn)
                    SwitchTab(place);
            });
        }

        SwitchTab(GetInitialTabIndex());
        RefreshRedDot();
        CallEveryFrame(ShowRemainingTime);
        Listen(MyGlobalEventType.ActiveEnterItemHide, args =>
        {
            if (args is [int id, ..] && id == (GetArg<ActivityInfo>(2) ?? CallOfShipActControl.ActivityInfo_Call)?.Id)
                CloseSelf();
        });
    }

    // Returns the tab of the ship for which the window was opened. If that ship has no reward to claim, returns the next one that has: the badge that led the
    // player here counts the rewards of all ships.
    private int GetInitialTabIndex()
    {
        var asked = Math.Clamp(GetArg<int?>(1) ?? 0, 0, Math.Max(0, actIds.Count - 1));
        return Enumerable.Range(0, actIds.Count)
            .Select(i => (asked + i) % actIds.Count)
            .Where(place => CallOfShipActControl.CountClaimableShipGoals([actIds[place]]) > 0)
            .FirstOrDefault(asked);
    }

    private static ShipUpstarAct? FindActOrFirst(int id) => ShipUpstarActDictionary.GetParam(id) ?? ShipUpstarActDictionary.GetParam(1);

    private void RefreshMissionStates() => actIds.ForEach(static id => CallOfShipActControl.InitMissionState(FindActOrFirst(id)?.MissionIds ?? []));

    private void RefreshShipById(int id)
    {
        if (FindActOrFirst(id) is not { } row)
            return;
        Get<Text>("img_title").Content = LangText.GetText(row.Title);
        if (ShipShowDataDictionary.GetParam(row.shipID) is { } ship)
            Get<LargeDrawing>("img__ship").Show(ship, PlayerShipControl.I.GetShipData(ship.id)?.Star ?? 1);
        missionIds = row.MissionIds;
        rowOrder = new StableRowOrder();
        RefreshMissions();
    }

    private void ShowRemainingTime()
    {
        var left = GetArg<ActivityInfo>(2) is { } activity ? ActivitySystem.I.GetLastTime(activity.Id) : CallOfShipActControl.GetLastTime();
        Get<Text>("text_time").Content = LangText.GetFormat("Left_Time", DateTools.FormatToDay(left));
    }
}
