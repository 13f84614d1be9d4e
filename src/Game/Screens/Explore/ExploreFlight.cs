/*
 * Plays a flight as one timed sequence for the map, the aiming lines and the frame, with separate
 * tweens for the ship. The map moves from 0 to 1 s, the lines aim until 1.8 s, the frame fades in
 * until 2.1 s, and the flight ends at 2.3 s. ResetView then restores everything but the map and
 * the ship's place, so the next flight starts where the ship stopped.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the flight to a city on the map. If the window closes during the flight, the arrival is not reported.</summary>
internal sealed class ExploreFlight
{
    private const float MapMoveSeconds = 1;
    private const float AimSeconds = 0.8f;
    private const float FocusSeconds = 0.3f;
    private const float LandSeconds = 0.5f;
    private const float TurnSeconds = 0.3f;
    private const float FullThrust = 2.5f;

    // How far before the city the ship stops, so that it stays outside the frame around the city.
    private const float StopDistance = 260;

    private static readonly Vector2 VerticalRestPosition = new(-600, 0);
    private static readonly Vector2 HorizontalRestPosition = new(0, 600);

    private readonly RectTransform map;
    private readonly RectTransform verticalLine;
    private readonly RectTransform horizontalLine;
    private readonly RectTransform focusFrame;
    private readonly RectTransform routeLine;
    private readonly RectTransform ship;
    private Sequence? flightSequence;

    public ExploreFlight(UIObject window)
    {
        map = window.Get("BG").RectTransform;
        verticalLine = window.Get("Img_vertical").RectTransform;
        horizontalLine = window.Get("Img_Horizontal").RectTransform;
        focusFrame = window.Get("Img_focus").RectTransform;
        routeLine = window.Get("Way").RectTransform;
        ship = window.Get("Ship").RectTransform;
    }

    /// <summary>
    /// False before the first flight, when there is no sequence yet.
    /// </summary>
    public bool IsFlying => flightSequence is { IsDone: false };

    private CanvasGroup FocusFrameGroup => focusFrame.GetComponent<CanvasGroup>()!;

    public void FlyTo(ExploreMapCity city, Action onArrived)
    {
        // The map is moved by the city's position without its offset, so the city ends up off the
        // middle by that offset, and the lines and frame aim there. With position (300, 100) and
        // offset (20, -10), the map goes to (-300, -100) and the lines meet at (20, -10).
        var offset = new Vector2(city.offsetX, city.offsetY);
        flightSequence = new Sequence()
            .Insert(0, map.TweenAnchoredPosition(new Vector2(-city.posX, -city.posY), MapMoveSeconds))
            .Insert(MapMoveSeconds, horizontalLine.TweenAnchoredY(offset.Y, AimSeconds))
            .Insert(MapMoveSeconds, verticalLine.TweenAnchoredX(offset.X, AimSeconds))
            .AppendCall(() => focusFrame.AnchoredPosition = offset)
            .Insert(MapMoveSeconds + AimSeconds, FocusFrameGroup.TweenAlpha(1, FocusSeconds))
            .Insert(MapMoveSeconds + AimSeconds, new Sequence().AppendDelay(LandSeconds))
            .EndWhenDestroyed(map)
            .OnFinished(() =>
            {
                // The view is reset first, so that onArrived finds the lines and frame at rest.
                ResetView();
                onArrived();
            });
        MoveShipTo(CityItem.GetMapPosition(city));
    }

    private void MoveShipTo(Vector2 city)
    {
        // From (0, 0) to a city at (300, 400) the course is 500 long, so the ship flies 500 - 260
        // = 240 along (0.6, 0.8) and stops at (144, 192).
        var course = city - ship.AnchoredPosition;
        var distance = course.Length() - StopDistance;
        // The ship may already be beside this city.
        if (distance <= 0)
            return;
        // The check above also rules out a course of length zero, which can't be divided by.
        var direction = course / course.Length();
        var angle = MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI;
        routeLine.AnchoredPosition = ship.AnchoredPosition;
        routeLine.Width = distance;
        routeLine.LocalRotation = Rotations.AboutZ(angle);
        routeLine.SceneObject.SetActive(true);
        ship.GetComponent<LargeDrawing>()!.Thrust = FullThrust;
        // The angle is measured from the x axis, but the ship's drawing points up when unrotated:
        // a course straight up is 90 degrees and needs a rotation of 0.
        ship.TweenLocalRotation(new Vector3(0, 0, angle - 90), TurnSeconds).EndWhenDestroyed(ship);
        ship.TweenAnchoredPosition(ship.AnchoredPosition + direction * distance, MapMoveSeconds + AimSeconds).EndWhenDestroyed(ship);
    }

    private void ResetView()
    {
        verticalLine.AnchoredPosition = VerticalRestPosition;
        horizontalLine.AnchoredPosition = HorizontalRestPosition;
        FocusFrameGroup.Alpha = 0;
        routeLine.SceneObject.SetActive(false);
        ship.GetComponent<LargeDrawing>()!.Thrust = 1;
    }
}
