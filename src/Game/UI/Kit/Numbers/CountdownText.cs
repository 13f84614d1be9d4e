namespace Proj_pavik;

/// <summary>Shows the remaining time of one of the game's countdowns.</summary>
public sealed class CountdownText : Component
{
    /// <summary>The name of the countdown. When it has ended, the text keeps the last time.</summary>
    public string CountdownKey = "";

    /// <summary>Whether the text is as short as possible: "1:02:05" instead of "01:02:05".</summary>
    public bool UsesShortFormat;

    public Image? timeIcon;
    public Text? timeText;

    private long remainingSeconds;
    private float secondsUntilUpdate;

    protected override void OnFrame()
    {
        secondsUntilUpdate -= Time.Delta;
        if (timeText is null || secondsUntilUpdate > 0)
            return;
        secondsUntilUpdate = 1;
        if (CountdownControl.I.CheckCDExist(CountdownKey))
            remainingSeconds = CountdownControl.I.GetCountdownTime(CountdownKey);
        timeText.Content = UsesShortFormat ? DateTools.SetLeftTime(remainingSeconds) : DateTools.FormatToDay(remainingSeconds);
    }
}
