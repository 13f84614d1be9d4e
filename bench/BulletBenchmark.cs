/*
 * Times a frame in which many simple bullets rise through a field of targets while some of them
 * are swapped through a pool. Prepare clones all bullets up front, runs a short warm-up, checks
 * that contacts really happen, and returns the delegate to be timed. The delegate moves bullets
 * between the queues flying and resting, and then runs one frame.
 */
namespace Pavik.Bench;

/// <summary>
/// The arguments of Prepare must keep replaced no larger than bullets; otherwise the second call
/// would dequeue from an empty queue.
/// </summary>
internal static class BulletBenchmark
{
    private const int TargetCount = 50;
    private const int BulletLayer = 9;
    private const int TargetLayer = 10;
    private const int WarmUpFrames = 10;

    /// <summary>Lets bullets with pictures fly among 50 targets.</summary>
    /// <param name="replaced">How many bullets go back to their pool in each frame, and come out of it again.</param>
    public static Action Prepare(int bullets, int replaced)
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        ContactLayers.IgnoreAllCollisions();
        ContactLayers.AllowCollisions(BulletLayer, TargetLayer);

        new SceneObject("camera").AddComponent<Camera>().OrthographicSize = 96;
        DrawingOptions.SortAxis = new Vector3(0, 1, 1);
        var field = new SceneObject("field").Transform;
        var pool = new SceneObject("pool").Transform;
        for (var i = 0; i < TargetCount; i++)
        {
            var target = new SceneObject("target", field) { Layer = TargetLayer };
            target.Transform.LocalPosition = GetRandomPosition();
            target.AddComponent<CircleCollider>().Radius = 4;
            target.AddComponent<Target>();
        }

        var template = SceneObject.CreateTemplate("bullet");
        template.AddComponent<Body2D>();
        template.AddComponent<Bullet>();
        var picture = new SceneObject("picture", template.Transform) { Layer = BulletLayer };
        picture.AddComponent<CircleCollider>().IsTrigger = true;
        picture.AddComponent<SpriteRenderer>().Sprite = new Sprite("bullet", new Texture("bullet", 32, 32), new Rect(0, 0, 32, 32));
        var flying = new Queue<SceneObject>(bullets * 2);
        var resting = new Queue<SceneObject>(bullets);
        // The surplus covers the first call, which takes bullets out and returns none. With 10,000
        // and 300, 10,300 fly during the warm-up and 10,000 in each measured frame.
        for (var i = 0; i < bullets + replaced; i++)
            flying.Enqueue(template.Clone(GetRandomPosition(), Quaternion.Identity, field));

        for (var i = 0; i < WarmUpFrames; i++)
            runtime.RunFrame([]);
        // Without a single hit, for instance after a mistake in the layers, the figure would leave
        // out the cost of contacts, so the setup fails instead. The search runs before the
        // measurement and adds nothing to its time.
        if (field.SceneObject.GetComponentsInChildren<Target>().All(static target => target.HitCount == 0))
            throw new InvalidOperationException("No bullet has hit a target.");
        return () =>
        {
            for (var i = 0; i < replaced; i++)
            {
                var spent = flying.Dequeue();
                spent.SetActive(false);
                // Unlike in BattleSceneBenchmark, a spent bullet also changes its parent, so the
                // cost of moving it between pool and field is part of the figure.
                spent.Transform.SetParent(pool);
                resting.Enqueue(spent);
            }

            // Keeps the latest batch at rest for one frame and brings back the one before it.
            // Parent and place are set before the bullet is activated, so it doesn't become active
            // at its old place.
            while (resting.Count > replaced)
            {
                var fresh = resting.Dequeue();
                fresh.Transform.SetParent(field);
                fresh.Transform.Position = GetRandomPosition();
                fresh.SetActive(true);
                flying.Enqueue(fresh);
            }

            runtime.RunFrame([]);
        };
    }

    private static Vector3 GetRandomPosition()
        => new(Randomness.Shared.Range(-54f, 54f), Randomness.Shared.Range(-96f, 96f), 0);

    private sealed class Bullet : Component
    {
        protected internal override void OnFrame()
        {
            var place = Transform.LocalPosition;
            // Rises by 0.5 a frame and starts again at the bottom once above 96: from 95.8 to
            // 96.3, then to -96. A full trip takes about 385 frames, and x stays the same.
            place.Y = place.Y > 96 ? -96 : place.Y + 0.5f;
            Transform.LocalPosition = place;
        }
    }

    private sealed class Target : Component
    {
        /// <summary>
        /// Read only by the check after the warm-up, but still counted in the measured frames.
        /// </summary>
        public int HitCount { get; private set; }

        protected internal override void OnTriggerEnter(Collider2D other) => HitCount++;
    }
}
