namespace Proj_pavik.UI.MainMenu;

/// <summary>A mission of the season pass, and the experience that it brings.</summary>
public sealed class MedalMissionItem : BaseItem
{
    private MedalMission mission = null!;

    private static PassCheckControl PassCheckControl => PassCheckControl.I;

    public void Show(MedalMission row)
    {
        mission = row;
        var progress = PassCheckControl.GetCurMissionProgress(row);
        var isTaken = PassCheckControl.IsMissionGeted(row.id);
        var isWaiting = PassCheckControl.CanClaimMissionReward(row);
        Get<Image>("Img_Type").SetSpriteAuto(row.icon);
        Get<Text>("Txt_Task").Content = LangText.GetFormat(row.missionDes, row.progress);
        Get<Text>("Txt_Process").Content = ProgressFormatter.Format(progress, row.progress);
        Get<KitBar>("Slider_Process").Show((float)progress / row.progress, isAnimated: false);
        Get<KitIndicator>("Img_Bg").IsLit = isWaiting;
        Cells<BoxRewardItem>("Rewards").Show(TempDataManager.SplitRewards(row.reward), isTaken);
        Get("Btn_Available").SetActive(isWaiting);
        Get("Node_Complete").SetActive(isTaken);
    }

    protected override void Awake() => Get<Button>("Btn_Available").AddClick(() =>
    {
        var rewards = TempDataManager.SplitRewards(mission.reward);
        // The medals must start to fly before the reward is taken: taking it sorts the list anew, and then this cell may show another mission.
        FerroxEntry.GetModule<UIModule>().GetUI<PassCheckUI>()?.FlyMedalsToLevel(Get("Rewards").Transform.Position, rewards[0]);
        PassCheckControl.SetMissionStateSuccess(mission.id, rewards);
    });
}
