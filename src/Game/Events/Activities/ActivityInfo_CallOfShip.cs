using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>An event in which the player can draw certain ships. It has packs, daily missions and a shop of its own.</summary>
public sealed class ActivityInfo_CallOfShip : ActivityInfo
{
    // The index of the ship that the window shows first, if there are several.
    private const int DefaultShipIndex = 1;

    public List<CallOfShipAct> callOfShipActs { get; } = [];

    /// <summary>The ids of the ships that the player can draw, in the order of <see cref="callOfShipActs"/>.</summary>
    public List<int> callOfShipIds { get; } = [];

    public List<int> PackIds { get; private set; } = [];

    public List<int> DailyIds { get; private set; } = [];

    public List<int> ShopIds { get; private set; } = [];

    public List<int> UpstarIds { get; private set; } = [];

    private static CallOfShipActControl CallOfShip => CallOfShipActControl.I;

    public override void ParseActParam(string? text)
    {
        if (SplitFields(text, 5) is not [var calls, var packs, var missions, var goods, var raises, ..])
            return;
        foreach (var id in ParseIds(calls))
        {
            if (CallOfShipActDictionary.GetParam(id) is { } call)
            {
                callOfShipActs.Add(call);
                callOfShipIds.Add(call.ShipId);
            }
            else
            {
                Log.Error($"召唤活动表中不存在id:  {id}");
            }
        }

        PackIds = ParseIds(packs);
        DailyIds = ParseIds(missions);
        ShopIds = ParseIds(goods);
        UpstarIds = ParseIds(raises);
    }

    public override void CheckJumpUp() { }

    public override bool CheckHasReward() => false;

    public override void JumpToUI() => ShowPageAt(Math.Clamp(callOfShipActs.Count - 1, 0, DefaultShipIndex));

    /// <summary>Opens the window of the event at the page of a ship.</summary>
    public void ShowShipPage(int shipId) => ShowPageAt(callOfShipIds.IndexOf(shipId));

    public override void ResetActive() => CallOfShip.ResetAllAct();

    public override int CountClaimableRewards()
    {
        var missions = CallOfShip.CheckDailyMissionFinish() ? CallOfShip.CountClaimableDailyMissions() : 0;
        var packs = CallOfShip.CountClaimableFreePacks();
        var shipGoals = CallOfShip.CheckShipUpstarMissionFinish(UpstarIds) ? CallOfShip.CountClaimableShipGoals(UpstarIds) : 0;
        return missions + packs + shipGoals;
    }

    public void SortMissionIds()
    {
        if (DailyIds.Count > 0)
            DailyIds = CallOfShip.SortMissionList(DailyIds);
    }

    private void ShowPageAt(int ship) => FerroxEntry.GetModule<UIModule>().Show<CallOfShipUI>(this, 0, ship);
}
