/*
 * Draws one level's row in the recycled list of the season pass. The list hands over its provider
 * in OnCreate, and OnRenderer then picks the row for an index, so rewardConfig changes as the item
 * is reused and the click handlers read it at the click. After a claim the item redraws itself
 * from PassCheckControl.
 */
using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A level of the season pass, with the free reward on one side and the reward of the paid track on the other.</summary>
public sealed class MedalItem : DynamicBaseItem
{
    private const string FreeSidePrefix = "Normal";
    private const string PaidSidePrefix = "Advance";

    private DynamicListProvider<MedalReward> rewardProvider = null!;
    private MedalReward rewardConfig = null!;

    private static PassCheckControl PassCheckControl => PassCheckControl.I;

    public override void OnCreate(IDynamicListProvider provider) => rewardProvider = (DynamicListProvider<MedalReward>)provider;

    public override void OnRenderer(int index)
    {
        rewardConfig = rewardProvider.GetData(index);
        UpdateShowUI(PassCheckControl.IsQualify);
    }

    public void UpdateShowUI(bool isQualify)
    {
        var isReached = PassCheckControl.CurLv >= rewardConfig.needLv;
        // 0 means nothing is taken, 1 that the free reward is taken, and 2 that the paid one is
        // too. A reached level in state 1 with the track thus shows its free side as taken and its
        // paid side as waiting.
        var state = PassCheckControl.GetRewardState(rewardConfig.needLv);
        var hasTrack = isQualify || PassCheckControl.IsTrackEarnedByVideos;
        Get<Text>("LevelTxt").Content = $"{rewardConfig.needLv}";
        Get<KitIndicator>("LevelBG").IsLit = Get<KitIndicator>("Line").IsLit = isReached;
        ShowReward(FreeSidePrefix, rewardConfig.rewardIDLst, isReached && state == 0, isTaken: state > 0);
        ShowReward(PaidSidePrefix, rewardConfig.advancedRewardLst, isReached && hasTrack && state < 2, isTaken: state == 2);
        Get("LockImg").SetActive(!hasTrack);
        Get("OfferBtn").SetActive(!hasTrack);
        // Has to follow ShowReward, which switches this button on for a waiting reward; with a
        // video pass, Btn_Video claims instead.
        if (PassCheckControl.IsTrackEarnedByVideos)
            Get("AdvanceBtn").SetActive(false);
        Get<BtnVideo>("Btn_Video").UpdateVisibility(PassCheckControl.IsTrackEarnedByVideos && isReached && state < 2);
    }

    protected override void InitializeComponent()
    {
        foreach (var side in (string[])[FreeSidePrefix, PaidSidePrefix])
            Get<Button>($"{side}Btn").Clicked.AddRemoveListener(() => ClaimReward(byVideo: false));
        Get<Button>("OfferBtn").Clicked.AddRemoveListener(static () => FerroxEntry.GetModule<UIModule>().Show<BuyMedalUI>());
        Get<BtnVideo>("Btn_Video").newAddVideoPlayCallBack(isWatched =>
        {
            if (isWatched)
                ClaimReward(byVideo: true);
        });
    }

    private void ClaimReward(bool byVideo)
    {
        PassCheckControl.ReceiveReward(rewardConfig.needLv, byVideo);
        UpdateShowUI(PassCheckControl.IsQualify);
    }

    private void ShowReward(string side, int[] pairs, bool isWaiting, bool isTaken)
    {
        var rewards = TempDataManager.SplitRewards(pairs);
        // Only the first reward is drawn, even if the pairs hold more.
        Cells<BoxRewardItem>($"{side}Content", "BoxRewardItem").Show([.. rewards.Take(1)], isTaken);
        Get($"{side}BG").SetActive(isWaiting);
        Get($"{side}Btn").SetActive(isWaiting);
        // The name gives way to the claim button while a reward waits, and the count check
        // protects rewards[0] on an empty list.
        Get<Text>($"{side}Name").Content = isWaiting || rewards.Count == 0 ? "" : LangText.GetText(STRItemDictionary.GetParam(rewards[0].ID)?.Name);
    }
}
