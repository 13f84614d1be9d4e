namespace Proj_pavik.UI.MainMenu;

/// <summary>The words beside the autopilot's button. They come back for whoever drags while the ship flies by itself.</summary>
internal sealed class AutopilotHint(UIObject window)
{
    private const float LongDrag = 120;
    private const float SecondsUntilNext = 10;

    private readonly SceneObject place = window.Get("AutoBattleHint");
    private readonly Text words = window.Get<Text>("Txt_APTip");
    private readonly Drag drag = new();
    private float next;

    // Who does not press then wants to be flown.
    private int timesLeft = 3;

    private static bool IsFlownByItself => StageConstData.AutoBattle && !GlobalConstData.IsPause && StageConstData.CheckPlayerAbleControl();

    /// <summary>Shown anew, it stays for its whole time.</summary>
    public void Show()
    {
        place.SetActive(false);
        place.SetActive(true);
    }

    /// <summary>To be called every frame.</summary>
    public void Refresh()
    {
        if (!(drag.Follow() >= LongDrag) || timesLeft == 0 || Time.UnscaledNow < next || !IsFlownByItself)
            return;
        timesLeft--;
        next = Time.UnscaledNow + SecondsUntilNext;
        words.Content = LangText.GetText("flyYourself");
        Show();
    }

    /// <summary>The player has taken over, and knows how.</summary>
    public void End()
    {
        timesLeft = 0;
        place.SetActive(false);
    }
}
