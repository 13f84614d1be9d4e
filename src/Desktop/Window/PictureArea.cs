namespace Pavik.Desktop;

/// <summary>Where the upright picture lies in a window or image of any size: as large as fits, in the middle, bars around it.</summary>
internal readonly record struct PictureArea(int TargetWidth, int TargetHeight)
{
    /// <summary>Its pixels for each of the game's.</summary>
    public float Scale => Math.Min(TargetWidth / (float)FrameData.Width, TargetHeight / (float)FrameData.Height);

    private Vector2 Size => new Vector2(FrameData.Width, FrameData.Height) * Scale;

    private Vector2 Corner => (new Vector2(TargetWidth, TargetHeight) - Size) / 2;

    /// <summary>From the target's upper left to units of the play field, beyond its edges too.</summary>
    public Vector2 ToField(Vector2 point) => (point - Corner) / Scale;

    /// <summary>The pixels of a part given in shares of the picture, all from the lower left.</summary>
    public (int X, int Y, int Width, int Height) Part(Rect share)
    {
        var low = Corner + share.Min * Size;
        var high = Corner + share.Max * Size;
        var (x, y) = ((int)MathF.Round(low.X), (int)MathF.Round(low.Y));
        return (x, y, (int)MathF.Round(high.X) - x, (int)MathF.Round(high.Y) - y);
    }
}
