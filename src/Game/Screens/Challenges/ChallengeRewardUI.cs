/*
 * Fills a list with the reward ids of one mode and closes itself when a claim leaves none. Awake
 * reads the mode from the argument, sizes the body to the number of rewards and starts adding
 * cells through FillRewardCell. Each cell reports a claim to OnCellClaimed, which asks
 * ChallengeControl for the ids again.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Lists the next rewards for wins over bosses, or the rewards for endless levels that the player can take now.
/// Opened with the <see cref="ChallengeUI.ChallengeMode"/>, as int.
/// </summary>
public sealed class ChallengeRewardUI : UIOrderBase
{
    private const float RowHeight = 256;
    private const float HeightWithoutRows = 482;

    public ChallengeRewardUI() => (Weight, UINode) = (100, EUINode.UIPopup);

    private ChallengeUI.ChallengeMode Mode => (ChallengeUI.ChallengeMode)GetArg<int>(0);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<LocalisedText>("txt_title").Key = Mode == ChallengeUI.ChallengeMode.Boss ? "BossReward" : "challengeReward";
        var rewards = GetRewardIds(Mode);
        var body = Get("Body").RectTransform;
        // The body shrinks for short lists but never grows beyond its initial height: two rewards
        // need at most 482 + 2 × 256 = 994.
        body.Height = Math.Min(body.Height, HeightWithoutRows + RowHeight * rewards.Count);
        Run(Cells<challengeGetRewardItem>("Content").ShowOnePerFrame(rewards, FillRewardCell));
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private static List<int> GetRewardIds(ChallengeUI.ChallengeMode mode) => mode switch
    {
        ChallengeUI.ChallengeMode.Boss => ChallengeControl.I.GetBossRwdIDLst(),
        ChallengeUI.ChallengeMode.Endless => ChallengeControl.I.GetEndlessUnGetedRwdIDLst(),
        _ => [],
    };

    private void FillRewardCell(challengeGetRewardItem cell, int reward)
    {
        cell.AddListner(OnCellClaimed);
        // The two modes take their ids from different tables, so an id is valid only together with
        // its mode.
        if (Mode == ChallengeUI.ChallengeMode.Boss)
            cell.SetBossModeRewardItem(BossRewardDictionary.GetParam(reward)!);
        else
            cell.SetEndlessRewardItem(EndlessRewardDictionary.GetParam(reward)!);
    }

    private void OnCellClaimed(ChallengeUI.ChallengeMode mode)
    {
        // The list is fetched anew, because the one from Awake still holds the rewards claimed
        // since.
        if (GetRewardIds(mode).Count == 0)
            CloseSelf();
    }
}
