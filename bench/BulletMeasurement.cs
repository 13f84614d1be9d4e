/*
 * Fills a scene with 10,000 clones of a bullet that has one child object, and returns an action
 * that runs a single frame, in which the bullets move.
 */
namespace Pavik.Bench;

internal static class BulletMeasurement
{
    private const int Bullets = 10_000;

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { StepsPerSecond = 60, Seed = 1 });
        var pool = new SceneObject("pool").Transform;
        var template = SceneObject.NewTemplate("bullet");
        // Must be attached before the cloning below, because a bullet looks up its first child
        // once, in OnCreated, and OnFrame uses it without a null check.
        _ = new SceneObject("picture", template.Transform);
        template.AddComponent<Bullet>();
        for (var i = 0; i < Bullets; i++)
            template.Clone(pool);
        return () => runtime.RunFrame([]);
    }

    private sealed class Bullet : Component
    {
        private Transform? picture;

        protected override void OnCreated() => picture = Transform.FirstChild;

        protected override void OnFrame()
        {
            var place = Transform.LocalPosition;
            // Climbs by 0.5 a frame; 96 still passes, so the bullet reaches 96.5 before it starts
            // again at -96.
            place.Y = place.Y > 96 ? -96 : place.Y + 0.5f;
            Transform.LocalPosition = place;
            _ = picture!.World;
        }
    }
}
