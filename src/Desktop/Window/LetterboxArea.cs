namespace Pavik.Desktop;

/// <summary>Where the upright picture lies in a window or image of any size: in the middle, as large as fits, with bars around it.</summary>
internal readonly record struct LetterboxArea(int TargetWidth, int TargetHeight)
{
    /// <summary>How many pixels of the window or image are needed for one pixel of the game's picture.</summary>
    public float Scale => Math.Min(TargetWidth / (float)FrameData.Width, TargetHeight / (float)FrameData.Height);

    private Vector2 Size => new Vector2(FrameData.Width, FrameData.Height) * Scale;

    private Vector2 Corner => (new Vector2(TargetWidth, TargetHeight) - Size) / 2;

    /// <summary>Converts a point of the window or image, from its upper left, to units of the play field; the result can lie outside the field.</summary>
    public Vector2 ToPlayFieldPoint(Vector2 point) => (point - Corner) / Scale;

    /// <summary>Converts a part of the picture, given in shares of its size, to pixels of the window or image; both count from the lower left.</summary>
    public (int X, int Y, int Width, int Height) Part(Rect share)
    {
        var low = Corner + share.Min * Size;
        var high = Corner + share.Max * Size;
        var (x, y) = ((int)MathF.Round(low.X), (int)MathF.Round(low.Y));
        return (x, y, (int)MathF.Round(high.X) - x, (int)MathF.Round(high.Y) - y);
    }
}
