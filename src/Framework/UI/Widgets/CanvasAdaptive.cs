using System.Collections;

namespace Ferrox;

/// <summary>Decides by the screen's shape whether a canvas keeps the width or the height that its windows are drawn for, and tells the rest of the game.</summary>
public sealed class CanvasAdaptive : Component
{
    /// <summary>What the scaler matches when the width decides: 0 is the width, 1 the height.</summary>
    public float widthControlsHeightFactor;

    public float heightControlsWidthFactor = 1;

    /// <summary>On a screen that is wider than the design, windows keep the design's width.</summary>
    public bool isHeightCtrWidthFixedWidth = true;

    // The screen never changes its shape, so once is enough.
    protected override void OnCreated()
    {
        if (GetComponent<CanvasScaler>() is not { } scaler)
        {
            CLog.Error($"'{Name}' has no CanvasScaler to adapt.");
            return;
        }

        var design = scaler.ReferenceResolution;
        AppSetting.IsPortrait = design.X < design.Y;
        AppSetting.isHeightCtrWidthFixedWidth = isHeightCtrWidthFixedWidth;
        const float Ratio = (float)Screen.Width / Screen.Height;
        var isWider = AppSetting.IsPortrait && Ratio > design.X / design.Y;
        scaler.Match = isWider ? heightControlsWidthFactor : widthControlsHeightFactor;
        var fitter = GetComponent<AspectRatioFitter>() ?? AddComponent<AspectRatioFitter>();
        fitter.Mode = isWider ? AspectMode.HeightControlsWidth : AspectMode.WidthControlsHeight;
        fitter.AspectRatio = Ratio;
        StartRoutine(PrintDesignResolutionInfo(design));
    }

    private static IEnumerator PrintDesignResolutionInfo(Vector2 design)
    {
        yield return Wait.Seconds(1);
        Log.Info($"DesignResolutionInfo:{{designWidth={design.X}, designHeight={design.Y} , scaleX=0，scaleY=0，scaleWidth={Screen.Width}, scaleHeight={Screen.Height}}}");
    }
}
