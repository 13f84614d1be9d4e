/*
 * Shows one reward and grants it on a tap. SetBossModeRewardItem or SetEndlessRewardItem sets
 * bossRow, which then tells Show and OnGetClick which kind of reward this is, and Show keeps the
 * items for GrantRewards. After a boss claim, the item turns to the next step if there is one and
 * otherwise hides; an endless claim hides it. The listener is told last, when the item is already
 * up to date.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward in <see cref="ChallengeRewardUI"/>: what the player must do for it, how far the player is, and the items.</summary>
public sealed class challengeGetRewardItem : BaseItem
{
    private const int AllBossesId = -1;
    private const int NoNextStepId = -1;
    private const int EndlessLevelIdBase = 200_000;

    private UserItemData[] rewards = [];
    private BossReward? bossRow;
    private int endlessId;
    private Action<ChallengeUI.ChallengeMode>? claimListener;

    public void AddListner(Action<ChallengeUI.ChallengeMode> listener) => claimListener = listener;

    /// <summary>Shows a reward for a number of wins over one boss, or over all bosses together.</summary>
    public void SetBossModeRewardItem(BossReward row)
    {
        bossRow = row;
        var wins = row.bossID == AllBossesId ? PlayDataManager.Instance.GetAllBeatCount() : PlayDataManager.Instance.GetSingleBeatCount(row.bossID);
        // Stays null for the reward over all bosses, which selects the AnyBoss object and leaves
        // the title without a boss's name.
        var boss = row.bossID == AllBossesId ? null : BossInfoDictionary.GetParam(row.bossID);
        Get("AnyBoss").SetActive(boss is null);
        Get("Boss").SetActive(boss is not null);
        if (boss is not null)
            Get<LargeDrawing>("Boss").ShowBoss(boss);
        Show(LangText.GetFormat(row.Description, LangText.GetText(boss?.bossName)), row.rewardLst, ChallengeControl.I.IsBossCanGetRwd(row), wins, row.count);
    }

    /// <summary>Shows a reward for a number of endless levels that the player has won.</summary>
    public void SetEndlessRewardItem(EndlessReward row)
    {
        // Must be cleared before Show, which would otherwise present a reused item as a boss
        // reward.
        bossRow = null;
        endlessId = row.id;
        // The level is the remainder of the id: 200015 stands for 15 won levels.
        var level = row.id % EndlessLevelIdBase;
        Show(
            LangText.GetFormat("challengeRwdTip", level), row.rewardLst, ChallengeControl.I.IsCanGetEndlessRwd(row.id),
            current: PlayDataManager.Instance.GetTotalPassLevelCount(), needed: level);
    }

    protected override void Awake() => Get<Button>("btn_get").AddClick(OnGetClick);

    private void Show(string title, int[] items, bool canTake, int current, int needed)
    {
        // An earlier claim may have hidden the item.
        gameObject.SetActive(true);
        Get("bossTitleBG").SetActive(bossRow is not null);
        Get("EndlessBG").SetActive(bossRow is null);
        Get<Text>("txt_title").Content = title;
        Get("btn_get").SetActive(canTake);
        Get("txt_getInfo").SetActive(!canTake);
        Get<Text>("txt_getInfo").Content = OwnedCountFormatter.Format(current, needed);
        rewards = ItemDropHelper.TwoValue2Item(items);
        Cells<BoxRewardItem>("slotTrans").Show(rewards);
    }

    private void OnGetClick()
    {
        if (bossRow is { } step)
            ClaimBossReward(step);
        else
            ClaimEndlessReward();
    }

    private void ClaimBossReward(BossReward step)
    {
        if (!ChallengeControl.I.IsBossCanGetRwd(step))
            return;
        ChallengeControl.I.UpdateBossRwdStep(step.id);
        // Must come before SetBossModeRewardItem, which replaces the rewards field with the items
        // of the next step.
        GrantRewards(ItemWay.产出_模式2首领击杀数, step.id);
        if (step.nextStepID != NoNextStepId && BossRewardDictionary.GetParam(step.nextStepID) is { } next)
            SetBossModeRewardItem(next);
        else
            gameObject.SetActive(false);
        claimListener?.Invoke(ChallengeUI.ChallengeMode.Boss);
    }

    private void ClaimEndlessReward()
    {
        // A reward already taken isn't granted twice; the claim is recorded before the items are
        // handed out.
        if (ChallengeControl.I.IsGetedEndlessRwd(endlessId))
            return;
        PlayDataManager.Instance.GetEndlessRwd(endlessId);
        GrantRewards(ItemWay.产出_模式3过关数, endlessId);
        gameObject.SetActive(false);
        claimListener?.Invoke(ChallengeUI.ChallengeMode.Endless);
    }

    /// <summary>
    /// Hands out what Show last stored in the rewards field; way and id go along as the source of
    /// the items.
    /// </summary>
    private void GrantRewards(ItemWay way, int id)
    {
        var waiting = TempDataManager.Instance;
        waiting.AddTempPackages(rewards, keepPending: false);
        waiting.MergePackages();
        waiting.ShowRewardsUI(new ItemWayInfo(way, id));
    }
}
