/*
 * Draws one box of online time and claims it on a click. The state comes from OnlineTimeControl,
 * and Refresh does work only when it differs from the state drawn last, because the window calls
 * it each time the played second changes.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A box that opens when the player has played for some time today.</summary>
public sealed class OnlineRewardItem : BaseItem
{
    private OnlineReward rewardConfig = null!;
    private int boxIndex;
    private RewardState? displayedState;

    /// <param name="slot">The index of the box among the boxes of the day.</param>
    public void SetData(OnlineReward row, int slot)
    {
        this.rewardConfig = row;
        this.boxIndex = slot;
        // Forces the next Refresh to draw. Otherwise a new box in the same state as the old one
        // would keep the old rewards.
        displayedState = null;
        Get<LocalisedText>("Txt_TimeNode").Key = row.activityDes;
        Refresh();
    }

    public override void Refresh()
    {
        var state = OnlineTimeControl.I.GetBoxState(boxIndex);
        if (state == displayedState)
            return;
        displayedState = state;
        Get<KitIndicator>("Img_Bg").IsLit = state == RewardState.Claimable;
        var rewards = VideoGifts.GetDisplayedRewards(TempDataManager.SplitRewards(rewardConfig.boxReward));
        Cells<BoxRewardItem>("Rewards").Show(rewards, isTaken: state == RewardState.Claimed);
        Get("Btn_Obtain").SetActive(state == RewardState.Claimable);
        // A claimable box needs no words, since its button is shown instead.
        Get<Text>("State").Content = state switch
        {
            RewardState.Locked => LangText.GetText("weidacheng"),
            RewardState.Claimed => LangText.GetText("yilingqu"),
            _ => "",
        };
    }

    /// <summary>
    /// The claim takes the id of the row, while the state is asked by the index of the box.
    /// </summary>
    protected override void Awake() => Get<Button>("Btn_Obtain").AddClick(() => OnlineTimeControl.I.ObtainReward(rewardConfig.id));
}
