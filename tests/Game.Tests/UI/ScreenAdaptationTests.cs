/*
 * Checks how canvases, cameras, panels and parts adapt to the shape of the screen. Each test
 * builds a small scene in code, lets the component under test work, and compares the result with
 * numbers worked out for a screen of 1080 x 1920. Some components get frames to run in. Others are
 * set up on an inactive object and must have done their work as soon as it is activated, so their
 * settings have to be in place before that.
 */
namespace Pavik.Game.Tests;

public sealed class ScreenAdaptationTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    /// <summary>The expected values are for a game screen of 1080 x 1920 units.</summary>
    [Theory]
    [InlineData(720, 1280, 0, 720, 1280, 0)]
    [InlineData(1080, 1920, 0, 1080, 1920, 0)]
    [InlineData(900, 1280, 0, 900, 1600, 0)]
    [InlineData(720, 1920, 1, 1080, 1920, 180)]
    [InlineData(1920, 1080, 0, 1920, 3413, 0)]
    public void ACanvasScalesToTheWidthOrHeightThatFits(float width, float height, float match, float canvasWidth, float canvasHeight, float margin)
    {
        var canvas = new SceneObject("canvas", hasRect: true) { Tag = "FXUICanvas" };
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<CanvasScaler>().ReferenceResolution = new Vector2(width, height);
        canvas.AddComponent<CanvasAdaptive>();
        var module = FerroxEntry.GetModule<UIModule>();
        module.Init([]);
        game.RunFrames(10);
        // The width is matched unless that makes the canvas lower than its design. A design of 720
        // x 1920 would get a height of only 1280 that way, so the height is matched instead.
        Assert.Equal(match, canvas.GetComponent<CanvasScaler>()!.HeightWeight);
        Assert.Equal((canvasWidth, canvasHeight), (MathF.Round(canvas.RectTransform.Width), MathF.Round(canvas.RectTransform.Height)));
        // The margin centres the design on a wider canvas: (1080 - 720) / 2 = 180 on either side.
        Assert.Equal((new Vector2(margin, 0), new Vector2(-margin, 0)), (module.UIRoot!.OffsetMin, module.UIRoot.OffsetMax));
    }

    [Theory]
    [InlineData(6.4f, 7.2f, 6.4f)]
    [InlineData(6.4f, 9, 8)]
    public void ScreenFitCameraShowsAtLeastItsDesignWidth(float size, float width, float fitted)
    {
        // The orthographic size is half the visible height, so size 6.4 shows a width of 2 * 6.4 *
        // 1080 / 1920 = 7.2. A design width of 9 needs 9 / 1.125 = 8.
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.OrthographicSize = size;
        camera.AddComponent<ScreenFitCamera>().devWidth = width;
        game.RunFrames();
        Assert.Equal(fitted, camera.OrthographicSize, 0.001);
    }

    [Theory]
    [InlineData(true, false, 2400f / 1080, 0, 0, 0, -85)]
    [InlineData(true, true, 2400f / 1080, 0, 85, 0, -85)]
    [InlineData(true, true, 2, 0, 0, 0, 0)]
    [InlineData(false, false, 2400f / 1080, 85, 0, 0, 0)]
    [InlineData(false, true, 2400f / 1080, 85, 0, -85, 0)]
    public void APanelKeepsOffTheNotch(bool isPortrait, bool isDoubleEnded, float ratio, float left, float bottom, float right, float top)
    {
        AppSetting.IsPortrait = isPortrait;
        var panel = new SceneObject("panel", hasRect: true);
        panel.RectTransform.Stretch();
        var notch = panel.AddComponent<AdaptiveBangs>();
        (notch.IsNeedAdaptiveBangs, notch.IsDoubleEnded) = (true, isDoubleEnded);
        notch.AdaptBangs(ratio);
        // The inset is 85 at the top in portrait and at the left in landscape, and a double-ended
        // panel gets it at the opposite end too. OffsetMax is negative where the panel shrinks.
        Assert.Equal((new Vector2(left, bottom), new Vector2(right, top)), (panel.RectTransform.OffsetMin, panel.RectTransform.OffsetMax));
        // A ratio of exactly 2 does not count as a notch.
        Assert.Equal(ratio > 2, AppSetting.IsBangs);
    }

    [Theory]
    [InlineData(1080, 1920, 5)]
    [InlineData(1080, 1536, 6.25f)]
    [InlineData(1080, 2400, 5)]
    public void AutoCameraSizeShowsTheWholeDesignWidth(float width, float height, float size)
    {
        var camera = new SceneObject("camera");
        // No frame runs in this test, so activation must set the size, and TargetSize has to be
        // filled in by then.
        camera.SetActive(false);
        camera.AddComponent<Camera>();
        camera.AddComponent<Proj_pavik.AutoCameraSize>().TargetSize = new Vector2(width, height);
        camera.SetActive(true);
        // The size grows by screen height over design height: 5 * 1920 / 1536 = 6.25. For 2400
        // this would give 4, but the size does not go below 5.
        Assert.Equal(size, camera.GetComponent<Camera>()!.OrthographicSize, 0.001f);
    }

    [Theory]
    [InlineData(1, false, 1)]
    [InlineData(1, true, 1.21875f)]
    [InlineData(6, true, 1)]
    public void APartScalesWithItsNearestParentCanvas(int levels, bool byHeight, float scale)
    {
        var above = new SceneObject("canvas", hasRect: true);
        above.AddComponent<Canvas>().Mode = CanvasMode.World;
        above.RectTransform.SizeDelta = new Vector2(1080, 2340);
        // Puts the part the given number of levels below the canvas. One level down the canvas is
        // found, six levels down it is not, and the scale stays 1.
        for (var i = 0; i < levels; i++)
            above = new SceneObject("part", above.Transform, hasRect: true);
        above.SetActive(false);
        var part = above.AddComponent<Proj_pavik.AutoScaleFollowCanvas>();
        (part.FindNear, part.FollowHeight) = (true, byHeight);
        above.SetActive(true);
        // Following the height gives 2340 / 1920 = 1.21875, following the width 1080 / 1080 = 1.
        Assert.Equal(scale, above.Transform.LocalScale.X, 0.0001f);
    }
}
