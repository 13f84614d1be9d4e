namespace Proj_pavik;

/// <summary>Makes a part of the battle screen transparent while the player's ship is near it, so that it doesn't hide the fight.</summary>
public sealed class FadesNearShip : Component
{
    private const float MinAlpha = 0.3f;
    private const float AlphaChangePerSecond = 5;

    /// <summary>The distance from the edges of the group at which the ship counts as near.</summary>
    public float FadeDistance = 130;

    private CanvasGroup canvasGroup = null!;

    protected override void OnCreated() => canvasGroup = GetComponent<CanvasGroup>()!;

    protected override void OnFrame()
    {
        var missing = (IsShipNear() ? MinAlpha : 1) - canvasGroup.Alpha;
        if (missing != 0)
            canvasGroup.Alpha += Math.Clamp(missing, -AlphaChangePerSecond * Time.Delta, AlphaChangePerSecond * Time.Delta);
    }

    private bool IsShipNear()
    {
        if (BattleCoordinates.ToInterfacePoint(StageDataManager.GetPlayerPos()) is not { } seen)
            return false;
        var ship = Transform.ToLocalPoint(seen);
        var place = ((RectTransform)Transform).Rect;
        var way = new Vector2(ship.X - Math.Clamp(ship.X, place.X, place.MaxX), ship.Y - Math.Clamp(ship.Y, place.Y, place.MaxY));
        return way.LengthSquared() < FadeDistance * FadeDistance;
    }
}
