namespace Proj_pavik.UI.MainMenu;

/// <summary>The next step of a track: what it brings and how far it is. Once it is reached, a button takes it together with all others that are.</summary>
public sealed class PackStepView : BaseItem
{
    // Beside more of them there is no room for words.
    private const int MostWithWords = 2;

    private int track;

    private static DailyPackControl Packs => DailyPackControl.I;

    /// <summary>What is missing, in words.</summary>
    public static string TellMissing(PackStepRwd step, float missing)
        => LangText.GetFormat(step.switchtype == DailyPackControl.StepsOfVideos ? "needWatchADCount" : "needRechargeCount", (int)MathF.Ceiling(missing));

    /// <summary>How much there is of how much. Diamonds have no hundredths, so those are left out.</summary>
    public static string TellProgress(string progress) => progress.Replace(".00", "");

    /// <param name="track">0 counts the videos of the day, 1 what was bought.</param>
    public void Show(int track)
    {
        this.track = track;
        if (Packs.GetPackStep(track) is not { } step)
            return;
        var progress = Packs.GetCurStepProgress(step, out var text, out var missing);
        var isTaken = Packs.IsGetPackStepRwd(step.id);
        var rewards = Packs.GetReached(track).DefaultIfEmpty(step).SelectMany(static one => TempDataManager.SplitRewards(one.reward))
            .GroupBy(static reward => reward.ID, static reward => reward.Num).Select(static counts => new UserItemData(counts.Key, counts.Sum())).ToArray();
        Cells<BoxRewardItem>("RwdContent").Show(rewards, isTaken);
        Get("Facts").SetActive(rewards.Length <= MostWithWords);
        Get<KitBar>("progressImg").Show(progress);
        Get("GetBtn").SetActive(progress >= 1 && !isTaken);
        Get<Text>("progressTxt").Content = progress >= 1 && !isTaken ? "" : TellProgress(text);
        Get<Text>("TipTxt").Content = isTaken ? LangText.GetText("alreadyGetRwd") : progress >= 1 ? LangText.GetText(track == 0 ? "reachADCount" : "reachRecharge") : TellMissing(step, missing);
    }

    protected override void Awake() => Get<Button>("GetBtn").AddClick(() =>
    {
        Packs.TakeSteps(track);
        Show(track);
    });
}
