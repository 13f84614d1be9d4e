namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// A chain of goals for the crew. It shows the current goal with its progress and reward,
/// and a button that leads to where the player can reach the goal.
/// </summary>
public sealed class PilotMissionItem : BaseItem
{
    private PilotCollectReward? info;

    private static PilotControl PilotControl => PilotControl.I;

    // Whether the goal asks for levels, which rise in the window of the crew. Other goals ask for pilots or stars, which the player draws in the shop.
    private bool IsLevelGoal => info?.Type == "A_Pilot_Level_Count";

    /// <summary>Sorts the chains: first those with a goal whose reward can be claimed, last those that are done.</summary>
    public static IEnumerable<int> SortByState(IEnumerable<int> chains) => chains.OrderBy(static chain =>
    {
        if (PilotControl.GetCurCollect(chain) is not { } goal)
            return 2;
        return PilotControl.GetMissionState(goal.id) switch { PilotControl.ReachedMissionState => 0, PilotControl.ClaimedMissionState => 2, _ => 1 };
    });

    public void Show(int chain)
    {
        info = PilotControl.GetCurCollect(chain);
        gameObject.SetActive(info is not null);
        if (info is null)
            return;
        var progress = PilotControl.GetMissionProgress(info.id);
        var state = PilotControl.GetMissionState(info.id);
        Get<Text>("Txt_MissionName").Content = LangText.GetText(info.Title);
        Get<Text>("Txt_Progress").Content = OwnedCountFormatter.Format(Math.Min(progress, info.Num), info.Num);
        Get<KitBar>("Bar").Show(info.Num == 0 ? 1 : (float)progress / info.Num, isAnimated: false);
        Cells<BoxRewardItem>("RewardContent").Show(UserItemControl.GetItemList(info.Rewards));
        Get<KitIndicator>("Ground").IsLit = state == PilotControl.ReachedMissionState;
        Get("Btn_Go").SetActive(state == PilotControl.InProgressMissionState);
        Get<KitButton>("Btn_Go").SetText(LangText.GetText(IsLevelGoal ? "Pilots_Up" : "Pilots_Call"));
        Get("Btn_Claim").SetActive(state == PilotControl.ReachedMissionState);
        Get("Btn_Claimed").SetActive(state == PilotControl.ClaimedMissionState);
        Get("Mask").SetActive(state == PilotControl.ClaimedMissionState);
    }

    protected override void Awake()
    {
        Get<Button>("Btn_Go").AddClick(OpenTargetScreen);
        Get<Button>("Btn_Claim").AddClick(() => PilotControl.ClaimMission(info!.id));
    }

    private void OpenTargetScreen() => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, IsLevelGoal ? UIEnum.PilotMainUI : UIEnum.PilotDrawUI);
}
