namespace Proj_pavik;

/// <summary>Shows the damage of a critical hit as a number.</summary>
public sealed class CricEffect : Component
{
    private const double R2SequenceX = 0.7548777;
    private const double R2SequenceY = 0.5698403;

    private static readonly Vector3 PositionSpread = new(2.4f, 1.2f, 0);

    public TextMesh? Txt_Red;
    public TextMesh? Txt_White;

    /// <summary>The opacity of the red text, which the animation changes.</summary>
    public float A_red;

    /// <inheritdoc cref="A_red"/>
    public float A_white;

    public void SetNum(int number)
    {
        SetText(number.ToString());

        // The position differs from frame to frame, so that the numbers of quick hits don't cover each other.
        var place = new Vector3((float)(Time.FrameNumber * R2SequenceX % 1) - 0.5f, (float)(Time.FrameNumber * R2SequenceY % 1) - 0.5f, 0) * PositionSpread;
        Txt_Red?.Transform.LocalPosition = place;
        Txt_White?.Transform.LocalPosition = place;
    }

    public void SetNull() => SetText("");

    // Runs after the animation, so that a number from the pool never appears with the colours that it had last.
    protected override void OnLateFrame()
    {
        Txt_Red?.Color = Color.White.WithAlpha(A_red);
        Txt_White?.Color = Color.White.WithAlpha(A_white);
    }

    private void SetText(string words)
    {
        Txt_Red?.Content = words;
        Txt_White?.Content = words;
    }
}
