namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// A daily mission of the event in which the player draws ships.
/// It brings signals, which pay for draws. The button leads to where the player can do the mission, or takes the reward.
/// </summary>
public sealed class CallOfShipDailyItem : BaseItem
{
    private int missionId;

    private static CallOfShipActControl CallOfShipActControl => CallOfShipActControl.I;

    public void SetData(int id)
    {
        missionId = id;
        var mission = CallOfShipMissionDictionary.GetParam(id);
        gameObject.SetActive(mission is not null);
        if (mission is null)
            return;
        var state = CallOfShipActControl.GetDailyMissinState(id);
        var progress = DailyDataControl.I.GetDailyQuestCount(mission.Type);
        Cells<BoxRewardItem>("rewards").Show([.. TempDataManager.SplitRewards(mission.Rewards).Take(1)], state == ShipGoals.ClaimedState);
        Get<Text>("text_mission").Content = LangText.GetText(mission.MissionDes);
        Get<Text>("text_progress").Content = ProgressFormatter.Format(progress, mission.DailyCount);
        Get<KitBar>("img_progress").Show((float)progress / mission.DailyCount, isAnimated: false);
        Get("text_finish").SetActive(state == ShipGoals.ClaimedState);
        Get("btn_claim").SetActive(state != ShipGoals.ClaimedState);
        var button = Get<KitButton>("btn_claim");
        button.UnlockAndSetLook(state == ShipGoals.ReachedState ? ButtonLook.Take : ButtonLook.Plain);
        button.SetText(LangText.GetText(state == ShipGoals.ReachedState ? "GetOnce" : "qianwang"));
    }

    protected override void Awake() => Get<Button>("btn_claim").AddClick(() =>
    {
        CallOfShipActControl.ClaimDailyMissionRewardsById(missionId);
        if (!m_isDispose)
            SetData(missionId);
    });
}
