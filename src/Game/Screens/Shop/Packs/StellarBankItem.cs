/*
 * Draws one step of a reward track and claims it on request. SetData looks up the row and hides
 * the cell if there is none, and Refresh redraws from that stored row, so it can run again after a
 * claim. The marks for claimable, taken and not reached exclude one another.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A step in <see cref="StellarBank"/>, with its rewards, and the progress or the button that takes the rewards.</summary>
public sealed class StellarBankItem : BaseItem
{
    private const int MaxRewards = 3;

    private PackStepRwd? step;

    public void SetData(int stepId)
    {
        step = PackStepRwdDictionary.GetParam(stepId);
        gameObject.SetActive(step is not null);
        Refresh();
    }

    public override void Refresh()
    {
        if (step is null)
            return;
        var progress = DailyPackControl.I.GetCurStepProgress(step, out var text, out var missing);
        var isTaken = DailyPackControl.I.IsGetPackStepRwd(step.id);
        var canTake = progress >= 1 && !isTaken;
        // Unknown items are dropped before the limit applies: of four rewards with an unknown
        // first one, the other three are shown.
        var rewards = ItemDropHelper.FilterKnownItems(TempDataManager.SplitRewards(step.reward)).Take(MaxRewards).ToArray();
        Cells<BoxRewardItem>("Rewards").Show(rewards, isTaken);
        Get<Text>("Txt_BigReward").Content = rewards is [var main, ..] ? FormatReward(main) : "";
        Get<KitIndicator>("Ground").IsLit = canTake;
        Get("BtnObtain").SetActive(canTake);
        Get("BtnObtainOver").SetActive(isTaken);
        Get("UnPass").SetActive(progress < 1 && !isTaken);
        Get<KitBar>("Img_Pro").Show(progress);
        Get<Text>("Txt_Pro").Content = PackStepView.FormatProgress(text);
        Get<Text>("Txt_Next").Content = PackStepView.GetMissingText(step, missing);
    }

    protected override void Awake() => Get<Button>("BtnObtain").AddClick(() =>
    {
        // The button is active only after Refresh has found a row with a reward to take, so step
        // is set here.
        DailyPackControl.I.ClaimStepReward(step!);
        Refresh();
    });

    private static string FormatReward(UserItemData reward)
    {
        var name = LangText.GetText(STRItemDictionary.GetParam(reward.ID)!.Name);
        return reward.Num > 1 ? $"{name} ×{reward.Num}" : name;
    }
}
