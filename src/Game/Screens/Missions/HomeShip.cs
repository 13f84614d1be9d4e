namespace Proj_pavik;

/// <summary>The player's ship beside the planet. It flies to the land in front before a mission begins.</summary>
public sealed class HomeShip : Component
{
    private const float FlightSeconds = 0.35f;
    private const float FarAway = 0.2f;

    /// <summary>Where the land in front is, on the same canvas.</summary>
    public Vector2 Land;

    private bool isFlying;

    /// <param name="onArrived">Called when it is there. Whoever asks twice is heard once.</param>
    public void Depart(Action onArrived)
    {
        if (isFlying)
            return;
        isFlying = true;
        var rect = (RectTransform)Transform;
        var berth = rect.AnchoredPosition;
        rect.TweenAnchoredPosition(Land, FlightSeconds).Ease(Easing.QuadIn).Unscaled();
        rect.TweenScale(FarAway, FlightSeconds).Ease(Easing.QuadIn).Unscaled().OnFinished(() =>
        {
            (isFlying, rect.AnchoredPosition, rect.LocalScale) = (false, berth, Vector3.One);
            onArrived();
        });
    }
}
