namespace Proj_pavik.UI.MainMenu;

/// <summary>The next step of a track: what it brings, how far it is, and once it is reached the button that takes it.</summary>
public sealed class PackStepView : BaseItem
{
    private PackStepRwd? step;

    /// <summary>What is missing, in words.</summary>
    public static string TellMissing(PackStepRwd step, float missing)
        => LangText.GetFormat(step.switchtype == DailyPackControl.StepsOfVideos ? "needWatchADCount" : "needRechargeCount", (int)MathF.Ceiling(missing));

    /// <summary>How much there is of how much. Diamonds have no hundredths, so those are left out.</summary>
    public static string TellProgress(string progress) => progress.Replace(".00", "");

    /// <param name="track">0 counts the videos of the day, 1 what was bought.</param>
    public void Show(int track)
    {
        step = DailyPackControl.I.GetPackStep(track);
        if (step is null)
            return;
        var progress = DailyPackControl.I.GetCurStepProgress(step, out var text, out var missing);
        var isTaken = DailyPackControl.I.IsGetPackStepRwd(step.id);
        Cells<BoxRewardItem>("RwdContent").Show(TempDataManager.SplitRewards(step.reward), isTaken);
        Get<KitBar>("progressImg").Show(progress);
        Get("GetBtn").SetActive(progress >= 1 && !isTaken);
        Get<Text>("progressTxt").Content = progress >= 1 && !isTaken ? "" : TellProgress(text);
        Get<Text>("TipTxt").Content = isTaken ? LangText.GetText("alreadyGetRwd") : progress >= 1 ? LangText.GetText(track == 0 ? "reachADCount" : "reachRecharge") : TellMissing(step, missing);
    }

    protected override void Awake() => Get<Button>("GetBtn").AddClick(() =>
    {
        DailyPackControl.I.TakeStep(step!);
        Show(step!.switchtype);
    });
}
