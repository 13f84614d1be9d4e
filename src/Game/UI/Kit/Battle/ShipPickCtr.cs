/*
 * Shows one text at a time, stacked above those of other instances. ShowMsg reserves a height in a
 * list that the instances share, then starts a tween sequence for position and scale. OnFrame
 * keeps a separate clock for the opacity and deactivates Go at the end, so both timelines depend
 * on the same constants. Disabling the component stops the tweens and frees the height.
 */
namespace Proj_pavik;

/// <summary>A short text at the place where the player's ship has picked up an item. It pops up, stays for a moment and fades.</summary>
public sealed class ShipPickCtr : Component
{
    /// <summary>
    /// The times count from the start of the message, so a phase lasts the difference of two:
    /// settling takes 0.4 - 0.2 = 0.2 seconds.
    /// </summary>
    private const float RiseSeconds = 0.2f;
    private const float SettleEndSeconds = 0.4f;
    private const float HoldEndSeconds = 1;
    private const float FadeEndSeconds = 1.6f;
    private const float RiseEndAlpha = 0.8f;
    private const float StartHeight = 10;
    private const float EndHeight = 24;
    private const int MaxSideOffset = 10;
    private const int LineHeight = 5;
    private const float LineHeightTolerance = 0.1f;

    /// <summary>The part that moves.</summary>
    public SceneObject? Go;

    public TextMesh? Txt_Skill;

    private Color baseColor;
    private float elapsedSeconds;
    private bool isPlaying;
    /// <summary>
    /// World height reserved when the message was shown; the tween doesn't change it.
    /// </summary>
    private float messageY;
    private Sequence? sequence;

    private static List<ShipPickCtr> VisibleMessages => PerGame<List<ShipPickCtr>>.Instance;

    public void ShowMsg(string text)
    {
        if (Go is null || Txt_Skill is null)
            return;
        sequence?.Kill();
        Txt_Skill.Content = text;
        Txt_Skill.Color = baseColor.WithAlpha(0);
        Go.SetActive(true);
        MoveToFreeLine();
        // With lift 10, the text rises from local height 20 to 34.
        var lift = messageY - Transform.Position.Y;
        Go.Transform.LocalPosition = new Vector3(Utils_Random.GetRandom(-MaxSideOffset, MaxSideOffset), StartHeight + lift, 0);
        var words = Txt_Skill.Transform;
        words.LocalScale = Vector3.One;
        sequence = new Sequence()
            .Append(Go.Transform.TweenLocalY(EndHeight + lift, RiseSeconds))
            .Join(words.TweenScale(1.1f, RiseSeconds))
            .Append(words.TweenScale(1, SettleEndSeconds - RiseSeconds))
            .AppendDelay(HoldEndSeconds - SettleEndSeconds)
            .Append(words.TweenScale(0.8f, FadeEndSeconds - HoldEndSeconds));
        elapsedSeconds = 0;
        isPlaying = true;
    }

    protected override void OnCreated() => baseColor = Txt_Skill?.Color ?? Color.White;

    protected override void OnFrame()
    {
        if (!isPlaying)
            return;
        // The opacity is set before the end check, so the text is at 0 when Go is deactivated.
        Txt_Skill?.Color = baseColor.WithAlpha(GetAlpha(elapsedSeconds));
        if (elapsedSeconds >= FadeEndSeconds)
        {
            Go?.SetActive(false);
            isPlaying = false;
        }

        elapsedSeconds += Time.Delta;
    }

    protected override void OnDisabled()
    {
        sequence?.Kill();
        VisibleMessages.Remove(this);
    }

    // Several things are often picked up at once, so each message moves up until it covers no other.
    private void MoveToFreeLine()
    {
        // Otherwise a repeated message would collide with its own old entry.
        VisibleMessages.Remove(this);
        messageY = Transform.Position.Y;
        // With messages at 0 and 5, a new one at 0 moves to 5, then 10. The tolerance lets lines
        // exactly 5 apart pass despite rounding.
        while (VisibleMessages.Find(other => Math.Abs(other.messageY - messageY) < LineHeight - LineHeightTolerance) is { } neighbour)
            messageY = neighbour.messageY + LineHeight;
        VisibleMessages.Add(this);
    }

    private static float GetAlpha(float time) => time switch
    {
        <= RiseSeconds => time / RiseSeconds * RiseEndAlpha,
        <= SettleEndSeconds => time / SettleEndSeconds,
        <= HoldEndSeconds => 1,
        < FadeEndSeconds => (FadeEndSeconds - time) / (FadeEndSeconds - HoldEndSeconds),
        _ => 0,
    };
}
