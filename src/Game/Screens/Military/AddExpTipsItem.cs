namespace Proj_pavik.UI.MainMenu;

/// <summary>A number that shows how much experience the player has just gained. It rises, fades out and destroys itself.</summary>
public sealed class AddExpTipsItem : BaseItem
{
    private const float EndY = -80;
    private const float DurationSeconds = 0.8f;
    private const float FadeInSeconds = 0.1f;
    private const float FadeOutSeconds = 0.2f;

    public void SetData(string text) => Get<Text>("Text_Exp").Content = text;

    /// <summary>Starts the movement, which begins at the position of the template.</summary>
    public void Rise()
    {
        var group = gameObject.GetComponent<CanvasGroup>()!;
        group.Alpha = 0;
        group.TweenAlpha(1, FadeInSeconds).EndWhenDestroyed(group);
        group.TweenAlpha(0, FadeOutSeconds).Delay(DurationSeconds - FadeOutSeconds).EndWhenDestroyed(group);
        transform.TweenLocalY(EndY, DurationSeconds).Ease(Easing.SineOut).EndWhenDestroyed(gameObject).OnFinished(Dispose);
    }
}
