namespace Proj_pavik.UI.MainMenu;

/// <summary>Flickers while a flight looks for its city, and then tells where that lies.</summary>
public sealed class CoordinateReadout(Text east, Text north)
{
    private const float SeekSeconds = 1.8f;
    private const float FlickerSeconds = 0.1f;

    // What the map's units are worth: as far as this from its middle lie 180 and 90 degrees.
    private const int Width = 1620;
    private const int Height = 960;

    private Vector2 target;
    private bool isSeeking;
    private float elapsed;
    private float untilFlicker;

    /// <param name="place">On the map.</param>
    public void Seek(Vector2 place) => (target, isSeeking, elapsed, untilFlicker) = (place, true, 0, FlickerSeconds);

    /// <summary>Once a frame.</summary>
    public void Step()
    {
        if (!isSeeking)
            return;
        elapsed += Time.Delta;
        untilFlicker -= Time.Delta;
        if (elapsed >= SeekSeconds)
        {
            isSeeking = false;
            Show(target);
        }
        else if (untilFlicker <= 0)
        {
            untilFlicker = FlickerSeconds;
            Show(new Vector2(Randomness.Shared.Range(-Width, Width), Randomness.Shared.Range(-Height, Height)));
        }
    }

    /// <summary>With tenths of a degree as minutes, and the side of the globe.</summary>
    public static string Write(float degrees, char above, char below)
        => $"{(int)Math.Abs(degrees)}°{(int)Math.Abs(degrees * 10) % 10}′{(degrees < 0 ? below : above)}";

    private void Show(Vector2 place)
    {
        east.Content = Write(place.X / Width * 180, 'E', 'W');
        north.Content = Write(place.Y / Height * 90, 'N', 'S');
    }
}
