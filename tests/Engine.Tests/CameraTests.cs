/*
 * Checks how a camera converts between world and screen, how canvases fit their camera or the
 * screen, and how shakes and screen captures go on over several frames. The test framework creates
 * the class anew for each case, so each one starts with the camera set up by the constructor.
 * Frames pass only when a test calls RunFrames; whatever is asserted before that must hold at
 * once. The expected numbers rest on a screen of 1080 x 1920.
 */
namespace Pavik.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// Initialisers run from top to bottom, so the run exists before the first scene object is
    /// created.
    /// </summary>
    private readonly TestRun testRun = new();
    private readonly Camera camera = new SceneObject("camera").AddComponent<Camera>();

    public CameraTests()
    {
        camera.Transform.Position = new Vector3(10, 0, -30);
        // This is half the height of the flat view in world units, so half its width is 96 * 1080
        // / 1920 = 54.
        camera.OrthographicSize = 96;
        // With 90 degrees, half the height of the deep view equals the distance from the camera.
        camera.FieldOfView = 90;
    }

    public void Dispose() => testRun.Dispose();

    // The position of a point in the world, its place on the screen, and its distance from the camera.
    [Theory]
    [InlineData("flat", 10, 0, 0, 540, 960, 30)]
    [InlineData("flat", 64, 96, 5, 1080, 1920, 35)]
    [InlineData("deep", 10, 0, 0, 540, 960, 30)]
    [InlineData("deep", 10, 30, 0, 540, 1920, 30)]
    [InlineData("deep", 10, 30, 30, 540, 1440, 60)]
    [InlineData("turned", 10, 54, 0, 1080, 960, 30)]
    [InlineData("lower half", 118, 96, 0, 1080, 960, 30)]
    public void WorldPointsConvertToScreenPointsAndBack(string kind, float x, float y, float z, float screenX, float screenY, float distance)
    {
        // The deep point (10, 30, 30) is 60 away, where half the view is 60 high. Its height of 30
        // is half of that, so it appears at 960 + 960 / 2 = 1440.
        camera.IsOrthographic = kind != "deep";
        // Once the camera is turned, the world's up is the camera's right, so a point 54 above the
        // centre appears at the right edge.
        camera.Transform.LocalEulerAngles = new Vector3(0, 0, kind == "turned" ? 90 : 0);
        // The lower half is 1080 x 960, so half the view is 96 * 1080 / 960 = 108 wide, and x = 10
        // + 108 = 118 lies on the right edge.
        camera.Viewport = new Rect(0, 0, 1, kind == "lower half" ? 0.5f : 1);
        var point = new Vector3(x, y, z);
        var shown = new Vector3(screenX, screenY, distance);
        AssertNear(shown, camera.WorldToScreen(point));
        AssertNear(point, camera.ScreenToWorld(shown));

        var (origin, direction) = camera.ScreenToRay(new Vector2(screenX, screenY));
        // This is the spot on the ray that is nearest to the point, and equals it only if the ray
        // passes through it. The formula needs a direction of length 1.
        AssertNear(point, origin + direction * Vector3.Dot(point - origin, direction));

        var view = testRun.RunFrames().Cameras[0];
        var drawn = Vector4.Transform(new Vector4(point, 1), view.ViewProjection);
        // Division by W gives -1 to 1 within the viewport, which becomes a share of the whole
        // screen. In the lower half, (1, 1) becomes (1, 0.5), the pixel (1080, 960). So drawing
        // must agree with WorldToScreen.
        var share = view.Viewport.Min + view.Viewport.Size * (new Vector2(drawn.X, drawn.Y) / drawn.W + Vector2.One) / 2;
        AssertNear(new Vector3(screenX, screenY, 0), new Vector3(share * new Vector2(Screen.Width, Screen.Height), 0));
        Assert.InRange(drawn.Z / drawn.W, -1, 1);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(1.5f, false)]
    [InlineData(1, true)]
    public void ACanvasFillsTheViewOfItsCamera(float scaleFactor, bool cameraHangsBelow)
    {
        var canvas = CreateCanvas(CanvasMode.Camera);
        // The canvas follows a camera that is its own child and moves along with it; this circle
        // must not shift the result.
        if (cameraHangsBelow)
            camera.Transform.SetParent(canvas.Transform);
        canvas.ScaleFactor = scaleFactor;
        canvas.Camera = camera;
        camera.OrthographicSize = 6.4f;
        testRun.RunFrames(2);
        // The scale factor shrinks the canvas's own units and not its place on the screen: 1.5
        // gives 720 x 1280 units, but the corners below stay at the screen's corners.
        AssertNear(new Vector3(1080, 1920, 0) / scaleFactor, new Vector3(canvas.SceneObject.RectTransform.Rect.Size, 0));
        AssertNear(new Vector3(0, 0, canvas.PlaneDistance), camera.WorldToScreen(GetCorner(canvas, 0)));
        AssertNear(new Vector3(1080, 1920, canvas.PlaneDistance), camera.WorldToScreen(GetCorner(canvas, 2)));
    }

    [Fact]
    public void ACameraMovedDuringAShakeEndsAtItsNewPosition()
    {
        var shake = new SceneObject("rig").AddComponent<CameraShake>();
        shake.Presets = [new ShakePreset { Seconds = 0.5f, Distance = new Vector2(3, 2) }];
        shake.Play(0);
        testRun.RunFrames(3);
        var place = shake.Transform.Position;
        Assert.True(place != Vector3.Zero && MathF.Abs(place.X) <= 3 && MathF.Abs(place.Y) <= 2, $"it stands at {place}");
        // The shift is added in the middle of the shake, to a place that includes its offset.
        // After 33 frames, or 0.55 s, the shake of 0.5 s is over and must have removed only its
        // own offset, without going back to where it began.
        shake.Transform.Position += new Vector3(10, 0, 0);
        testRun.RunFrames(30);
        Assert.Equal(10, shake.Transform.Position.X, 0.001f);
        Assert.Equal(0, shake.Transform.Position.Y, 0.001f);

        // An index without a preset is logged and does not throw. Assert.Single also shows that
        // the shake before logged nothing.
        shake.Play(7);
        Assert.Contains("no preset 7", Assert.Single(testRun.LoggedTexts));
    }

    [Fact]
    public void AnOverlayCanvasUsesScreenCoordinates()
    {
        var canvas = CreateCanvas(CanvasMode.Overlay);
        canvas.ScaleFactor = 2;
        AssertNear(Vector3.Zero, GetCorner(canvas, 0));
        AssertNear(new Vector3(1080, 1920, 0), GetCorner(canvas, 2));
        AssertNear(new Vector3(540, 960, 0), new Vector3(canvas.SceneObject.RectTransform.Rect.Size, 0));

        // A canvas inside another one keeps its own size instead of filling the screen, and its
        // Root is the outer canvas.
        var window = CreateCanvas(CanvasMode.Overlay, canvas.Transform);
        window.SceneObject.RectTransform.SizeDelta = new Vector2(100, 100);
        testRun.RunFrames();
        Assert.Equal(new Vector2(100, 100), window.SceneObject.RectTransform.Rect.Size);
        Assert.Same(canvas, window.Root);
    }

    [Fact]
    public void AScreenCaptureReturnsAPictureOnlyIfTheFrameIsShown()
    {
        var shown = Screen.Capture();
        testRun.RunFrames().CaptureOperation!.Finish(new Texture("screen", 1, 1));
        Assert.Equal("screen", shown.Result!.Name);

        // Nobody finishes this capture, so it must end by itself without a picture, or whoever
        // waits for it would wait forever.
        var unseen = Screen.Capture();
        testRun.RunFrames(3);
        Assert.Equal((true, null), (unseen.IsDone, unseen.Result));
    }

    private static Canvas CreateCanvas(CanvasMode mode, Transform? parent = null)
    {
        var canvas = new SceneObject("canvas", parent, hasRect: true).AddComponent<Canvas>();
        canvas.Mode = mode;
        return canvas;
    }

    private static Vector3 GetCorner(Canvas canvas, int index)
    {
        var corners = new Vector3[4];
        canvas.SceneObject.RectTransform.GetWorldCorners(corners);
        return corners[index];
    }

    /// <summary>
    /// The comparison is also false for NaN, so a broken conversion fails here.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual)
        => Assert.True(Vector3.Distance(expected, actual) < 0.05f, $"expected {expected}, got {actual}");
}
