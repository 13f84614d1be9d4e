namespace Proj_pavik;

/// <summary>A short text at the place where the player's ship has picked up an item. It pops up, stays for a moment and fades.</summary>
public sealed class ShipPickCtr : Component
{
    private const float RiseSeconds = 0.2f;
    private const float SettleEndSeconds = 0.4f;
    private const float HoldEndSeconds = 1;
    private const float End = 1.6f;
    private const float RiseEndAlpha = 0.8f;
    private const float StartHeight = 10;
    private const float EndHeight = 24;
    private const int MaxSideOffset = 10;
    private const int LineHeight = 5;
    private const float Tolerance = 0.1f;

    /// <summary>The part that moves.</summary>
    public SceneObject? Go;

    public TextMesh? Txt_Skill;

    private Color baseColor;
    private float elapsed;
    private bool playing;
    private float height;
    private Sequence? sequence;

    private static List<ShipPickCtr> Shown => PerGame<List<ShipPickCtr>>.Instance;

    public void ShowMsg(string text)
    {
        if (Go is null || Txt_Skill is null)
            return;
        sequence?.Kill();
        Txt_Skill.Content = text;
        Txt_Skill.Color = baseColor.WithAlpha(0);
        Go.SetActive(true);
        MoveToFreeLine();
        var lift = height - Transform.Position.Y;
        Go.Transform.LocalPosition = new Vector3(Utils_Random.GetRandom(-MaxSideOffset, MaxSideOffset), StartHeight + lift, 0);
        var words = Txt_Skill.Transform;
        words.LocalScale = Vector3.One;
        sequence = new Sequence()
            .Append(Go.Transform.TweenLocalY(EndHeight + lift, RiseSeconds))
            .Join(words.TweenScale(1.1f, RiseSeconds))
            .Append(words.TweenScale(1, SettleEndSeconds - RiseSeconds))
            .Wait(HoldEndSeconds - SettleEndSeconds)
            .Append(words.TweenScale(0.8f, End - HoldEndSeconds));
        elapsed = 0;
        playing = true;
    }

    protected override void OnCreated() => baseColor = Txt_Skill?.Color ?? Color.White;

    protected override void OnFrame()
    {
        if (!playing)
            return;
        Txt_Skill?.Color = baseColor.WithAlpha(GetAlpha(elapsed));
        if (elapsed >= End)
        {
            Go?.SetActive(false);
            playing = false;
        }

        elapsed += Time.Delta;
    }

    protected override void OnDisabled()
    {
        sequence?.Kill();
        Shown.Remove(this);
    }

    // Several things are often picked up at once, so each message moves up until it covers no other.
    private void MoveToFreeLine()
    {
        Shown.Remove(this);
        height = Transform.Position.Y;
        while (Shown.Find(other => Math.Abs(other.height - height) < LineHeight - Tolerance) is { } neighbour)
            height = neighbour.height + LineHeight;
        Shown.Add(this);
    }

    private static float GetAlpha(float time) => time switch
    {
        <= RiseSeconds => time / RiseSeconds * RiseEndAlpha,
        <= SettleEndSeconds => time / SettleEndSeconds,
        <= HoldEndSeconds => 1,
        < End => (End - time) / (End - HoldEndSeconds),
        _ => 0,
    };
}
