namespace Proj_pavik.UI.MainMenu;

/// <summary>The hint beside the autopilot's button. It appears again when the player drags while the ship flies by itself.</summary>
internal sealed class AutopilotTooltip(UIObject window)
{
    private const float MinDragDistance = 120;
    private const float RepeatDelaySeconds = 10;

    private readonly SceneObject tooltip = window.Get("AutoBattleHint");
    private readonly Text tooltipText = window.Get<Text>("Txt_APTip");
    private readonly DragTracker dragTracker = new();
    private float nextShowTime;

    // How many more times the hint appears. A player who has ignored it so often wants the autopilot to fly.
    private int remainingShowCount = 3;

    private static bool IsAutopilotActive => StageConstData.AutoBattle && !GlobalConstData.IsPause && StageConstData.CheckPlayerAbleControl();

    /// <summary>Shows the hint for its whole time, even if it is already visible.</summary>
    public void Show()
    {
        tooltip.SetActive(false);
        tooltip.SetActive(true);
    }

    /// <summary>Shows the hint if the player drags while the ship flies by itself; to be called every frame.</summary>
    public void ShowIfDragging()
    {
        if (!(dragTracker.UpdateDistance() >= MinDragDistance) || remainingShowCount == 0 || Time.UnscaledSeconds < nextShowTime || !IsAutopilotActive)
            return;
        remainingShowCount--;
        nextShowTime = Time.UnscaledSeconds + RepeatDelaySeconds;
        tooltipText.Content = LangText.GetText("flyYourself");
        Show();
    }

    /// <summary>Hides the hint for the rest of the battle: the player has switched the autopilot off, and so knows how to do it.</summary>
    public void Dismiss()
    {
        remainingShowCount = 0;
        tooltip.SetActive(false);
    }
}
