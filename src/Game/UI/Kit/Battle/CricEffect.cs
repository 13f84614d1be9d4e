namespace Proj_pavik;

/// <summary>The number of a critical hit.</summary>
public sealed class CricEffect : Component
{
    public TextMesh? Txt_Red;
    public TextMesh? Txt_White;

    /// <summary>Moved by the animation.</summary>
    public float A_red;

    /// <inheritdoc cref="A_red"/>
    public float A_white;

    public void SetNum(int number) => Write(number.ToString());

    public void SetNull() => Write("");

    // After the animation, so that a number out of the pool never begins with its last look.
    protected override void OnLateFrame()
    {
        Txt_Red?.Color = Color.White.WithAlpha(A_red);
        Txt_White?.Color = Color.White.WithAlpha(A_white);
    }

    private void Write(string words)
    {
        Txt_Red?.Content = words;
        Txt_White?.Content = words;
    }
}
