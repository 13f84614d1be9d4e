namespace Proj_pavik;

/// <summary>Moves the edges of a panel away from the notch of the screen when the panel is first shown.</summary>
public sealed class AutoFringe : Component
{
    private const float MinNotchRatio = 2;
    private const float NotchMargin = 60;

    // The long and the short side, in pixels, of known screens with a notch.
    private static readonly (int Long, int Short)[] NotchedScreenSizes = [(2436, 1125), (1792, 828), (2688, 1242)];

    /// <summary>The space for the notch of this screen; null until the first canvas has measured the screen.</summary>
    public static FringeConfig? GlobalPhoneFringe { get; set; }

    public static void GetPhoneScreenInfo() => GlobalPhoneFringe = EstimateNotchMargins(Screen.Width, Screen.Height);

    /// <summary>Calculates the space for the notch on a screen of this size in pixels.</summary>
    public static FringeConfig EstimateNotchMargins(int width, int height)
    {
        var (along, across) = AutoCanvasScale.IsLandscape ? (width, height) : (height, width);
        var hasNotch = NotchedScreenSizes.Contains((along, across)) || (float)along / across >= MinNotchRatio;
        return new FringeConfig(hasNotch ? NotchMargin : 0, 0);
    }

    protected override void OnStarted() => GlobalPhoneFringe?.InsetPanel(SceneObject.RectTransform, 1);
}
