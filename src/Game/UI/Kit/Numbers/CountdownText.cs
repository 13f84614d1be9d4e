namespace Proj_pavik;

/// <summary>Shows how long one of the game's countdowns still runs.</summary>
public sealed class CountdownText : Component
{
    /// <summary>The name of the countdown; once that has gone, its last time stays.</summary>
    public string CountdownKey = "";

    /// <summary>Where there is little room: "1:02:05" in place of "01:02:05".</summary>
    public bool IsShort;

    public Image? timeIcon;
    public Text? timeText;

    private long seconds;
    private float untilNext;

    protected override void OnFrame()
    {
        untilNext -= Time.Delta;
        if (timeText is null || untilNext > 0)
            return;
        untilNext = 1;
        if (CountdownControl.I.CheckCDExist(CountdownKey))
            seconds = CountdownControl.I.GetCountdownTime(CountdownKey);
        timeText.Content = IsShort ? DateTools.SetLeftTime(seconds) : DateTools.FormatToDay(seconds);
    }
}
