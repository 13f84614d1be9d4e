namespace Proj_pavik;

/// <summary>Keeps a panel off the notch, once.</summary>
public sealed class AutoFringe : Component
{
    private const float ShortestWithNotch = 2;
    private const float NotchMargin = 60;

    // Long sides and short sides of screens with a notch, some of which the ratio would find as well.
    private static readonly (int Long, int Short)[] KnownScreens = [(2436, 1125), (1792, 828), (2688, 1242)];

    /// <summary>None before the first canvas has measured the screen.</summary>
    public static FringeConfig? GlobalPhoneFringe { get; set; }

    public static void GetPhoneScreenInfo() => GlobalPhoneFringe = Measure(Screen.Width, Screen.Height);

    /// <summary>For a screen of so many pixels.</summary>
    public static FringeConfig Measure(int width, int height)
    {
        var (along, across) = AutoCanvasScale.IsLandscape ? (width, height) : (height, width);
        var hasNotch = KnownScreens.Contains((along, across)) || (float)along / across >= ShortestWithNotch;
        return new FringeConfig(hasNotch ? NotchMargin : 0, 0);
    }

    protected override void OnStarted() => GlobalPhoneFringe?.Inset(SceneObject.RectTransform, 1);
}
