namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the coordinates of the city that a flight leads to, after random coordinates have flickered for a moment.</summary>
public sealed class CoordinateReadout(Text east, Text north)
{
    private const float SeekSeconds = 1.8f;
    private const float FlickerSeconds = 0.1f;

    // These distances from the middle of the map, in its own units, stand for 180 degrees of longitude and 90 degrees of latitude.
    private const int HalfMapWidth = 1620;
    private const int HalfMapHeight = 960;

    private Vector2 targetPosition;
    private bool isSeeking;
    private float elapsedSeconds;
    private float secondsUntilFlicker;

    /// <param name="place">The position of the city on the map.</param>
    public void Seek(Vector2 place)
    {
        targetPosition = place;
        isSeeking = true;
        elapsedSeconds = 0;
        secondsUntilFlicker = FlickerSeconds;
    }

    /// <summary>Advances the display; to be called once a frame.</summary>
    public void Update()
    {
        if (!isSeeking)
            return;
        elapsedSeconds += Time.Delta;
        secondsUntilFlicker -= Time.Delta;
        if (elapsedSeconds >= SeekSeconds)
        {
            isSeeking = false;
            Show(targetPosition);
        }
        else if (secondsUntilFlicker <= 0)
        {
            secondsUntilFlicker = FlickerSeconds;
            Show(new Vector2(Randomness.Shared.Range(-HalfMapWidth, HalfMapWidth), Randomness.Shared.Range(-HalfMapHeight, HalfMapHeight)));
        }
    }

    /// <summary>Returns the angle as text: 12.5 becomes "12°5′E", with the tenths of a degree in place of minutes.</summary>
    public static string FormatDegrees(float degrees, char above, char below)
        => $"{(int)Math.Abs(degrees)}°{(int)Math.Abs(degrees * 10) % 10}′{(degrees < 0 ? below : above)}";

    private void Show(Vector2 place)
    {
        east.Content = FormatDegrees(place.X / HalfMapWidth * 180, 'E', 'W');
        north.Content = FormatDegrees(place.Y / HalfMapHeight * 90, 'N', 'S');
    }
}
