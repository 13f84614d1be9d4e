/*
 * Times one frame in which 20,000 textured quads move. Prepare builds the scene once, and the
 * action it returns shifts each quad and then runs a frame of the same runtime.
 */
namespace Pavik.Bench;

internal static class QuadBenchmark
{
    private const int QuadCount = 20_000;
    private const int TextureCount = 8;

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        new SceneObject("camera").AddComponent<Camera>().OrthographicSize = 96;
        DrawingOptions.SortAxis = new Vector3(0, 1, 1);
        var sprites = Enumerable.Range(0, TextureCount).Select(i => new Sprite($"{i}", new Texture($"{i}", 64, 64), new Rect(0, 0, 64, 64))).ToArray();
        var places = new Transform[QuadCount];
        for (var i = 0; i < QuadCount; i++)
        {
            var quad = new SceneObject("quad");
            // The sprites take turns, so quads 0 and 8 share one while neighbours in this order
            // differ.
            quad.AddComponent<SpriteRenderer>().Sprite = sprites[i % TextureCount];
            places[i] = quad.Transform;
            places[i].Position = new Vector3(Randomness.Shared.Range(-54f, 54f), Randomness.Shared.Range(-96f, 96f), 0);
        }

        return () =>
        {
            foreach (var place in places)
            {
                var position = place.LocalPosition;
                // A quad at 95.9 rises to 96.2, and the next frame puts it at -96.
                position.Y = position.Y > 96 ? -96 : position.Y + 0.3f;
                place.LocalPosition = position;
            }

            runtime.RunFrame([]);
        };
    }
}
