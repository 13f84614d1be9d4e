namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows the next reward for watching videos or for buying things, and how far the player is.
/// A button takes the rewards of all steps that are reached.
/// </summary>
public sealed class PackStepView : BaseItem
{
    // If there are more rewards than this, they leave no room for the text.
    private const int MaxRewardsWithText = 2;

    private int track;

    private static DailyPackControl DailyPackControl => DailyPackControl.I;

    /// <summary>Returns a text that says how much is missing for the step.</summary>
    public static string GetMissingText(PackStepRwd step, float missing)
        => LangText.GetFormat(step.switchtype == DailyPackControl.VideoRewardTrack ? "needWatchADCount" : "needRechargeCount", (int)MathF.Ceiling(missing));

    /// <summary>Removes the decimals from the progress, because diamonds have none.</summary>
    public static string FormatProgress(string progress) => progress.Replace(".00", "");

    /// <param name="track">0 for the track that counts videos of the day, 1 for the track that counts purchases.</param>
    public void Show(int track)
    {
        this.track = track;
        if (DailyPackControl.GetPackStep(track) is not { } step)
            return;
        var progress = DailyPackControl.GetCurStepProgress(step, out var text, out var missing);
        var isTaken = DailyPackControl.IsGetPackStepRwd(step.id);
        var rewards = DailyPackControl.GetClaimableSteps(track).DefaultIfEmpty(step).SelectMany(static one => TempDataManager.SplitRewards(one.reward))
            .GroupBy(static reward => reward.ID, static reward => reward.Num).Select(static counts => new UserItemData(counts.Key, counts.Sum())).ToArray();
        Cells<BoxRewardItem>("RwdContent").Show(rewards, isTaken);
        Get("Facts").SetActive(rewards.Length <= MaxRewardsWithText);
        Get<KitBar>("progressImg").Show(progress);
        Get("GetBtn").SetActive(progress >= 1 && !isTaken);
        Get<Text>("progressTxt").Content = progress >= 1 && !isTaken ? "" : FormatProgress(text);
        var tip = Get<Text>("TipTxt");
        if (isTaken)
            tip.Content = LangText.GetText("alreadyGetRwd");
        else if (progress >= 1)
            tip.Content = LangText.GetText(track == 0 ? "reachADCount" : "reachRecharge");
        else
            tip.Content = GetMissingText(step, missing);
    }

    protected override void Awake() => Get<Button>("GetBtn").AddClick(() =>
    {
        DailyPackControl.ClaimAllStepRewards(track);
        Show(track);
    });
}
