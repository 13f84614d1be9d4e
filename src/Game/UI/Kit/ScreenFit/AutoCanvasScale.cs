namespace Proj_pavik;

/// <summary>Scales a canvas to the width or height of the screen, and finds out whether the screen has a notch.</summary>
public sealed class AutoCanvasScale : Component
{
    private const float DesignRatio = 9f / 16;

    public bool IsLandscapePub;

    /// <summary>Whether the game runs in landscape format.</summary>
    public static bool IsLandscape { get; private set; }

    public void UpdateScreenInfo()
    {
        if (GetComponent<CanvasScaler>() is { } scaler)
            scaler.HeightWeight = (float)Screen.Width / Screen.Height < DesignRatio ? 0 : 1;
        AutoFringe.GetPhoneScreenInfo();
    }

    protected override void OnCreated()
    {
        IsLandscape = IsLandscapePub;
        UpdateScreenInfo();
    }
}
