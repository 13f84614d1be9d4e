/*
 * Measures a frame that draws 500 sliced images in 10 windows. Prepare builds the scene once, and
 * the returned action only runs frames, in which nothing changes.
 */
namespace Pavik.Bench;

internal static class UiImageBenchmark
{
    private const int WindowCount = 10;
    private const int ImagesPerWindow = 50;

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var canvas = new SceneObject("canvas", hasRect: true).AddComponent<Canvas>();
        canvas.Camera = camera;
        canvas.Mode = CanvasMode.Camera;
        // A border of 16 on each side leaves a middle of 32 by 32 from the 64 by 64 texture.
        var sprite = new Sprite("panel", new Texture("panel", 64, 64), new Rect(0, 0, 64, 64), border: new Vector4(16));
        for (var i = 0; i < WindowCount; i++)
        {
            var window = new SceneObject("window", canvas.Transform, hasRect: true);
            // Each window has a canvas with its own sorting and its own transparency, so the
            // images aren't one flat list under the outer canvas.
            window.AddComponent<Canvas>().OverridesSorting = true;
            window.AddComponent<CanvasGroup>().Alpha = 0.9f;
            for (var j = 0; j < ImagesPerWindow; j++)
            {
                var image = new SceneObject("image", window.Transform, hasRect: true).AddComponent<Image>();
                image.Sprite = sprite;
                image.Kind = ImageKind.Sliced;
            }
        }

        return () => runtime.RunFrame([]);
    }
}
