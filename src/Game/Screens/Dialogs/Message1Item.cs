namespace Proj_pavik.UI.MainMenu;

/// <summary>A short message that rises, fades out and then destroys itself.</summary>
public sealed class Message1Item : BaseItem
{
    private const float StartY = 100;
    private const float EndY = 225;
    private const float DurationSeconds = 2;
    private const float FadeSeconds = 0.15f;

    // With a larger offset, the message would leave the screen at the top.
    private const float MaxOffset = 100;

    private Text text = null!;
    private RectTransform band = null!;

    public void ShowMoveMessage(string words, float offset, int rate)
    {
        text.Content = words;
        text.Color = GetColorByItemRate(rate) with { A = 0 };
        offset = Math.Min(offset, MaxOffset);
        band.LocalPosition = new Vector3(0, offset + StartY, 0);
        var group = gameObject.GetComponent<CanvasGroup>()!;
        var shown = gameObject;
        new Sequence()
            .Append(band.TweenLocalY(offset + EndY, DurationSeconds).Ease(Easing.SineOut))
            .Join(group.TweenAlpha(1, FadeSeconds).From(0))
            // The text is only visible while the band behind it is opaque; otherwise other texts would shine through.
            .Insert(FadeSeconds, text.TweenAlpha(1, FadeSeconds))
            .Insert(DurationSeconds - (2 * FadeSeconds), text.TweenAlpha(0, FadeSeconds))
            .Insert(DurationSeconds - FadeSeconds, group.TweenAlpha(0, FadeSeconds))
            .OnFinished(() => shown.Destroy())
            .EndWhenDestroyed(shown)
            .UseUnscaledTime();
    }

    protected override void InitializeComponent()
    {
        text = Get<Text>("Text");
        band = Get("Image").RectTransform;
    }

    private static Color GetColorByItemRate(int rate) => rate switch
    {
        2 => new Color(0, 1, 0),
        3 => new Color(0, 0, 1),
        4 => new Color(1, 0, 1),
        6 => Color.FromBytes(255, 128, 0),
        8 => new Color(1, 0, 0),
        _ => Color.White,
    };
}
