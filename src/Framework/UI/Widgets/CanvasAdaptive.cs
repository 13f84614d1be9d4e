using System.Collections;

namespace Ferrox;

/// <summary>Adapts a canvas to the screen: it keeps either the width or the height of the design. It also sets AppSetting.IsPortrait.</summary>
public sealed class CanvasAdaptive : Component
{
    /// <summary>The value for the scaler's HeightWeight if the canvas keeps its width. 0 means the width, and 1 the height.</summary>
    public float widthControlsHeightFactor;

    public float heightControlsWidthFactor = 1;

    /// <summary>Whether windows keep the width of the design on a screen that is wider.</summary>
    public bool isHeightCtrWidthFixedWidth = true;

    // The canvas is adapted only once, because the screen never changes its shape.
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
        scaler.HeightWeight = isWider ? heightControlsWidthFactor : widthControlsHeightFactor;
        var fitter = GetComponent<AspectRatioFitter>() ?? AddComponent<AspectRatioFitter>();
        fitter.Mode = isWider ? AspectMode.HeightControlsWidth : AspectMode.WidthControlsHeight;
        fitter.AspectRatio = Ratio;
        StartRoutine(PrintDesignResolutionInfo(design));
    }

    private static IEnumerator PrintDesignResolutionInfo(Vector2 design)
    {
        yield return Wait.Seconds(1);
        Log.Info($"DesignResolutionInfo:{{designWidth={design.X}, designHeight={design.Y} , "
            + $"scaleX=0，scaleY=0，scaleWidth={Screen.Width}, scaleHeight={Screen.Height}}}");
    }
}
