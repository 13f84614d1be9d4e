using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>What the battles beside the campaign have earned. Opened with which of them (<see cref="ChallengeUI.ChallengeMode"/>, as int).</summary>
public sealed class ChallengeRewardUI : UIOrderBase
{
    private readonly List<challengeGetRewardItem> cells = [];

    public ChallengeRewardUI() => (Weight, UINode) = (100, EUINode.UIPopup);

    private ChallengeUI.ChallengeMode Mode => (ChallengeUI.ChallengeMode)GetArg<int>(0);

    public override void Dispose()
    {
        cells.Dispose();
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<KeyedText>("txt_title").Key = Mode == ChallengeUI.ChallengeMode.Boss ? "BossReward" : "challengeReward";
        Run(Fill());
        BannerADControl.I.Accompany(this);
    }

    private static List<int> GetRewards(ChallengeUI.ChallengeMode mode) => mode switch
    {
        ChallengeUI.ChallengeMode.Boss => ChallengeControl.I.GetBossRwdIDLst(),
        ChallengeUI.ChallengeMode.Endless => ChallengeControl.I.GetEndlessUnGetedRwdIDLst(),
        _ => [],
    };

    private IEnumerator Fill()
    {
        foreach (var id in GetRewards(Mode))
        {
            var cell = new challengeGetRewardItem();
            cell.Instantiate(Get("challengeGetRewardItem"), Get("Content").Transform);
            cell.AddListner(OnCellClaimed);
            if (Mode == ChallengeUI.ChallengeMode.Boss)
                cell.SetBossModeRewardItem(BossRewardDictionary.GetParam(id)!);
            else
                cell.SetEndlessRewardItem(EndlessRewardDictionary.GetParam(id)!);
            cells.Add(cell);
            yield return Wait.EndOfFrame;
        }
    }

    private void OnCellClaimed(ChallengeUI.ChallengeMode mode)
    {
        if (GetRewards(mode).Count == 0)
            CloseSelf();
    }
}
