/*
 * Fills the button from the activity given to SetData, which sets its text, icon and red dot once.
 * The remaining time is read again in each frame, and a click passes the stored activity to
 * ActivitySystem.
 */
namespace Proj_pavik;

/// <summary>A button on the home screen that leads to an event, and shows how long the event still lasts.</summary>
public sealed class ActiveEnterItem : Component
{
    public Image btn_icon = null!;
    public Text text_active = null!;
    public Text text_time = null!;
    public RedDotItem_ByID img_redDot = null!;

    private ActivityInfo? activityInfo;
    /// <summary>
    /// Starts at -1, so that a first reading of 0 seconds still differs and gets written.
    /// </summary>
    private int displayedSeconds = -1;

    public void SetData(ActivityInfo activity)
    {
        activityInfo = activity;
        text_active.Content = LangText.GetText(activity.Config.ActDes);
        btn_icon.SetSpriteAuto(activity.Config.Icon.FirstOrDefault());
        img_redDot.SetID(activity.Id);
        UpdateTime();
    }

    protected override void OnCreated() => GetComponent<Button>()?.AddClick(() => ActivitySystem.I.ShowActiveUiByType(activityInfo));

    protected override void OnFrame() => UpdateTime();

    private void UpdateTime()
    {
        var seconds = ActivitySystem.I.GetLastTime(activityInfo?.Id ?? 0);
        // The text is formatted and set only when the number of seconds has changed, not in every
        // frame.
        if (seconds == displayedSeconds)
            return;
        displayedSeconds = seconds;
        text_time.Content = DateTools.FormatToDay(seconds);
    }
}
