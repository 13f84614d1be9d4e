using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>A mission with the rewards for its stars. Its buttons take them, double them for a video, or lead to the mission for more stars.</summary>
public sealed class MissionFinishRewardItem : Component
{
    private const int MaxStars = 3;

    public Text Txt_title = null!;
    public Text Txt_number = null!;
    public KitMarkRow Stars = null!;

    /// <summary>The background, which is lit while the player can take a reward.</summary>
    public KitIndicator Background = null!;
    public Button StarButton = null!;
    public Button Node_Available = null!;
    public Button Node_GoChange = null!;
    public BtnVideo Node_AD = null!;
    public SceneObject Node_Complete = null!;
    public SceneObject Node_Locked = null!;
    public SceneObject Img_Mask = null!;
    public Transform RwdContent = null!;

    private Cells<MIssionFinishItem>? rewardLines;
    private Mission? mission;

    /// <summary>Whether the player can take a reward for a star.</summary>
    public bool CanClaim => SceneObject.ActiveSelf && Background.IsLit;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    /// <summary>Shows the mission. If no mission has this id, hides the row.</summary>
    public void InitItem(int missionId)
    {
        mission = MissionDictionary.GetParam(missionId);
        SceneObject.SetActive(mission is not null);
        Refresh();
    }

    public void Refresh()
    {
        if (mission is null)
            return;
        var state = PlayDataManager.GetMissionFinishState(mission.id);
        var stars = PlayDataManager.GetStarCount(mission);
        var canTake = state == MissionFinishState.Pass && PlayDataManager.HasCanGetRwd(mission.id);
        var canDouble = !canTake && PlayDataManager.CanDoubleReward(mission.id);
        Txt_number.Content = PlayDataManager.FormatMissionNumber(mission.id);
        Txt_title.Content = LangText.GetText(mission.name);
        Stars.Show(stars, MaxStars);
        rewardLines ??= new Cells<MIssionFinishItem>(RwdContent.SceneObject);
        var rewards = ItemDropHelper.ParseToUserItemData(mission.missionReward);
        rewardLines.Show(rewards.Index(), (line, reward) => line.SetItem(reward.Item, reward.Index + 1, stars, mission.id));

        Background.IsLit = canTake;
        Node_Available.SceneObject.SetActive(canTake);
        Node_AD.UpdateVisibility(canDouble);
        Node_GoChange.SceneObject.SetActive(state != MissionFinishState.IsLock && stars < MaxStars);
        Node_Complete.SetActive(state == MissionFinishState.GetReward && !canDouble);
        Node_Locked.SetActive(state == MissionFinishState.IsLock);
        Img_Mask.SetActive(Node_Complete.ActiveSelf || Node_Locked.ActiveSelf);
    }

    protected override void OnCreated()
    {
        Node_Available.AddClick(OnAchievementBtnClick);
        Node_GoChange.AddClick(OnGoChangeBtnClick);
        StarButton.AddClick(OnStarsClick);
        Node_AD.newAddVideoPlayCallBack(DoubleReward);
    }

    private void OnAchievementBtnClick()
    {
        var open = Enumerable.Range(1, PlayDataManager.GetStarCount(mission!)).Where(star => !PlayDataManager.IsStarRewardClaimed(mission!.id, star)).ToArray();
        PlayDataManager.GetMissionFinishReward(mission!.id);
        // Rewards that still wait are shown in a window that offers the video itself, so it isn't offered here again.
        if (TempDataManager.Instance.GetMyTempPackages().Count > 0)
            Array.ForEach(open, star => PlayDataManager.SetADCompleted(mission.id, star));
        RedDotCtr.I.NotifyAll(RedDotType.Model1_PassReward);
        Refresh();
    }

    private void DoubleReward(bool isWatched)
    {
        if (!isWatched)
            return;
        PlayDataManager.DoubleRewards(mission!.id);
        Refresh();
    }

    private void OnGoChangeBtnClick() => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.MisiionPrepareUI, mission);

    private void OnStarsClick() => FerroxEntry.GetModule<UIModule>().Show<SweepRequestUI>(mission!.id);
}
