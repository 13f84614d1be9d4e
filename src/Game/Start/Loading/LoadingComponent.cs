using System.Globalization;

namespace Proj_pavik;

/// <summary>Shows the progress of a load, with a line of text. Both loading windows have one, and call <see cref="StartLoad"/> when they are created.</summary>
public sealed class LoadingComponent : Component
{
    private const float ProgressPerSecond = 10;
    private const int FullPercent = 100;

    /// <summary>True for loads within the game, which show a tip; false for the first load, which shows its present stage instead.</summary>
    public bool IsNormal = true;

    public Text? LoadProgressText;
    public Text? TipText;
    public Image? Slider;

    private float startTime;
    private int shownProgress;
    private GameLoadEnum? shownStage;

    public void StartLoad()
    {
        startTime = Time.UnscaledSeconds;
        shownStage = null;
        SceneObject.SetActive(true);
        ShowProgress(0);
        if (IsNormal)
            ShowRandomTip();
    }

    protected override void OnFrame()
    {
        var progress = GetDisplayedProgress(LoadingControl.Instance.GetProgress());
        if (progress > shownProgress)
            ShowProgress(progress);
        if (!IsNormal && shownStage != LoadingControl.LoadStateDes)
            ShowStage(LoadingControl.LoadStateDes);
    }

    // The bar also grows with time, more and more slowly, so that the player sees that the game is still running.
    private int GetDisplayedProgress(int progress)
    {
        var extra = ProgressPerSecond * (Time.UnscaledSeconds - startTime);
        return Math.Min(FullPercent, (int)((progress + extra) * FullPercent / (extra + FullPercent)));
    }

    private void ShowProgress(int progress)
    {
        shownProgress = progress;
        if (LoadProgressText is not null)
            LoadProgressText.Content = progress.ToString(CultureInfo.InvariantCulture) + (IsNormal ? "" : "%");
        Slider?.FillAmount = progress / (float)FullPercent;
    }

    private void ShowStage(GameLoadEnum stage)
    {
        shownStage = stage;
        ShowTip(stage.ToString());
    }

    private void ShowRandomTip()
    {
        var tips = TipInfoDictionary.GetParamList();
        if (tips.Count > 0)
            ShowTip(tips[Randomness.Shared.Range(0, tips.Count)].tipText);
    }

    private void ShowTip(string? key)
    {
        if (TipText is null)
            return;
        TipText.SceneObject.SetActive(true);
        TipText.Content = LangText.GetText(key);
    }
}
