using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Stands above all windows, once it was opened, and shows what is there for a moment only: short messages, and that something is being waited for.</summary>
public sealed class MessageUI : BaseUI
{
    private SceneObject messagePattern = null!;
    private SceneObject waitPage = null!;
    private Message1Item? message;
    private Routine? waitRoutine;

    public MessageUI() => UINode = EUINode.UIMessage;

    /// <summary>A message rises and fades; the next one takes its place.</summary>
    /// <param name="offset">How far above the middle of the screen.</param>
    /// <param name="rate">The rarity of the item that the message is about, or 1.</param>
    public async void ShowMoveMessage1(string text, float offset, int rate)
    {
        if (!isInstance)
            await Await();
        if (!isInstance)
            return;
        message?.Dispose();
        message = new Message1Item();
        message.Instantiate(messagePattern, transform);
        message.ShowMoveMessage(text, offset, rate);
    }

    /// <summary>The player's strength has changed; as long as nothing gives any, there is nothing to show.</summary>
    [StandIn("player data")]
    public void ShowMoveMessage2(int last, int current) { }

    /// <summary>The player wears a whole suit; as long as there is no equipment, there is nothing to show.</summary>
    [StandIn("player data")]
    public void ShowTaozhuang() { }

    /// <summary>Covers the screen until it is hidden, or until so many real seconds are over: then the callback comes.</summary>
    public void ShowWaitingPage(bool isShown, float seconds, Action? onTimeOut)
    {
        waitRoutine?.Stop();
        waitRoutine = isShown ? UpdateManager.Instance.StartRoutine(WaitForTimeOut(seconds, onTimeOut)) : null;
        if (!isShown && isInstance)
            waitPage.SetActive(false);
    }

    public override void Dispose()
    {
        waitRoutine?.Stop();
        base.Dispose();
    }

    protected override void InitializeComponent()
    {
        messagePattern = Get("Message1Item");
        waitPage = Get("WaitPage");
    }

    private IEnumerator WaitForTimeOut(float seconds, Action? onTimeOut)
    {
        var end = Time.UnscaledNow + seconds;
        yield return AwaitIEnumerator();
        if (!isInstance)
            yield break;
        waitPage.SetActive(true);
        while (Time.UnscaledNow < end)
            yield return null;
        waitPage.SetActive(false);
        onTimeOut?.Invoke();
    }
}
