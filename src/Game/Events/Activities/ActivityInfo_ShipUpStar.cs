using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>An event with rewards for improving ships. Each reward can be taken only once, so the event comes again until all are taken.</summary>
public sealed class ActivityInfo_ShipUpStar : ActivityInfo
{
    /// <summary>The ids of rows of <see cref="ShipUpstarAct"/>.</summary>
    public List<int> ids { get; } = [];

    public override bool HasGoals => ids.Exists(static id => Array.Exists(
        ShipUpstarActDictionary.GetParam(id)!.MissionIds, static mission => CallOfShipActControl.I.GetMissionState(mission) != ShipGoals.ClaimedState));

    public override void ParseActParam(string? text)
    {
        if (SplitFields(text, 1) is not [var list, ..])
            return;
        foreach (var id in ParseIds(list))
        {
            if (ShipUpstarActDictionary.Contain(id))
                ids.Add(id);
            else
                Log.Error($"升星活动表中不存在id:  {id}");
        }
    }

    public override void CheckJumpUp() { }

    public override bool CheckHasReward() => false;

    public override void JumpToUI() => FerroxEntry.GetModule<UIModule>().Show<ShipUpstarActUI>(ids, 0, this);

    public override void ResetActive() { }

    public override int CountClaimableRewards()
        => CallOfShipActControl.I.CheckShipUpstarMissionFinish(ids) ? CallOfShipActControl.I.CountClaimableShipGoals(ids) : 0;
}
