namespace Proj_pavik;

/// <summary>Fits a canvas to the screen by its width or its height, and measures the notch.</summary>
public sealed class AutoCanvasScale : Component
{
    private const float DesignRatio = 9f / 16;

    public bool IsLandscapePub;

    /// <summary>The game lies on its side.</summary>
    public static bool IsLandscape { get; private set; }

    public void UpdateScreenInfo()
    {
        if (GetComponent<CanvasScaler>() is { } scaler)
            scaler.Match = (float)Screen.Width / Screen.Height < DesignRatio ? 0 : 1;
        AutoFringe.GetPhoneScreenInfo();
    }

    protected override void OnCreated()
    {
        IsLandscape = IsLandscapePub;
        UpdateScreenInfo();
    }
}
