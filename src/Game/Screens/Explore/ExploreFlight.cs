namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the flight to a city on the map. If the window closes during the flight, the arrival is not reported.</summary>
internal sealed class ExploreFlight
{
    private const float MapSeconds = 1;
    private const float AimSeconds = 0.8f;
    private const float FocusSeconds = 0.3f;
    private const float LandSeconds = 0.5f;
    private const float TurnSeconds = 0.3f;
    private const float FullThrust = 2.5f;

    // How far before the city the ship stops, so that it stays outside the frame around the city.
    private const float Mooring = 260;

    private static readonly Vector2 VerticalRest = new(-600, 0);
    private static readonly Vector2 HorizontalRest = new(0, 600);

    private readonly RectTransform map;
    private readonly RectTransform vertical;
    private readonly RectTransform horizontal;
    private readonly RectTransform focus;
    private readonly RectTransform way;
    private readonly RectTransform ship;
    private Sequence? flight;

    public ExploreFlight(UIObject window)
    {
        map = window.Get("BG").RectTransform;
        vertical = window.Get("Img_vertical").RectTransform;
        horizontal = window.Get("Img_Horizontal").RectTransform;
        focus = window.Get("Img_focus").RectTransform;
        way = window.Get("Way").RectTransform;
        ship = window.Get("Ship").RectTransform;
    }

    public bool IsUnderWay => flight is { IsDone: false };

    private CanvasGroup FocusLight => focus.GetComponent<CanvasGroup>()!;

    public void Begin(ExploreMapCity city, Action onArrived)
    {
        var offset = new Vector2(city.offsetX, city.offsetY);
        flight = new Sequence()
            .Insert(0, map.TweenAnchoredPosition(new Vector2(-city.posX, -city.posY), MapSeconds))
            .Insert(MapSeconds, horizontal.TweenAnchoredY(offset.Y, AimSeconds))
            .Insert(MapSeconds, vertical.TweenAnchoredX(offset.X, AimSeconds))
            .Call(() => focus.AnchoredPosition = offset)
            .Insert(MapSeconds + AimSeconds, FocusLight.TweenAlpha(1, FocusSeconds))
            .Insert(MapSeconds + AimSeconds, new Sequence().Wait(LandSeconds))
            .EndWith(map)
            .OnFinished(() =>
            {
                Rest();
                onArrived();
            });
        SendShip(CityItem.PlaceOf(city));
    }

    private void SendShip(Vector2 city)
    {
        var course = city - ship.AnchoredPosition;
        var distance = course.Length() - Mooring;
        // The ship may already be beside this city.
        if (distance <= 0)
            return;
        var direction = course / course.Length();
        var angle = MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI;
        way.AnchoredPosition = ship.AnchoredPosition;
        way.Width = distance;
        way.LocalRotation = Rotations.AboutZ(angle);
        way.SceneObject.SetActive(true);
        ship.GetComponent<LargeDrawing>()!.Thrust = FullThrust;
        ship.TweenLocalRotation(new Vector3(0, 0, angle - 90), TurnSeconds).EndWith(ship);
        ship.TweenAnchoredPosition(ship.AnchoredPosition + direction * distance, MapSeconds + AimSeconds).EndWith(ship);
    }

    private void Rest()
    {
        vertical.AnchoredPosition = VerticalRest;
        horizontal.AnchoredPosition = HorizontalRest;
        FocusLight.Alpha = 0;
        way.SceneObject.SetActive(false);
        ship.GetComponent<LargeDrawing>()!.Thrust = 1;
    }
}
