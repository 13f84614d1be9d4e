namespace Proj_pavik;

/// <summary>The player's ship beside the planet. Before a mission begins, the ship flies to the mission's land on the planet.</summary>
public sealed class HomeShip : Component
{
    private const float FlightSeconds = 0.35f;
    private const float FarAwayScale = 0.2f;

    /// <summary>The position of the chosen mission's land, on the canvas of the ship.</summary>
    public Vector2 LandPosition;

    private bool isFlying;

    /// <param name="onArrived">Called when the ship has arrived. A second call during the flight is ignored.</param>
    public void Depart(Action onArrived)
    {
        if (isFlying)
            return;
        isFlying = true;
        var rect = (RectTransform)Transform;
        var berth = rect.AnchoredPosition;
        rect.TweenAnchoredPosition(LandPosition, FlightSeconds).Ease(Easing.QuadIn).UseUnscaledTime();
        rect.TweenScale(FarAwayScale, FlightSeconds).Ease(Easing.QuadIn).UseUnscaledTime().OnFinished(() =>
        {
            isFlying = false;
            rect.AnchoredPosition = berth;
            rect.LocalScale = Vector3.One;
            onArrived();
        });
    }
}
