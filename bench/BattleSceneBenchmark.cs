/*
 * Builds a stage of 60 animated enemies and a stock of bullets, and returns a delegate that swaps
 * 150 bullets and then runs one frame. CreateSkeletonData, CreateEnemy and CreateBulletTemplate
 * supply the objects, while Fire places a bullet and gives it a target. Two queues hold the
 * bullets: flying has those in the air, oldest first, and resting has the inactive ones. Each call
 * moves bullets from one queue to the other, so no bullet is created or destroyed while the time
 * is taken.
 */
namespace Pavik.Bench;

/// <summary>Measures a crowded stage: pooled bullets that fly, turn, grow and seek, with triggers on their children, and enemies with animated bones.</summary>
internal static class BattleSceneBenchmark
{
    private const int BulletCount = 5_000;
    private const int EnemyCount = 60;
    private const int BonesPerEnemy = 12;
    /// <summary>
    /// With 5,000 in the air, a bullet flies for about 33 frames before its turn comes to rest.
    /// </summary>
    private const int BulletsReplacedPerFrame = 150;
    private const int EnemyLayer = 10;
    private const int BulletLayer = 11;

    /// <summary>
    /// The sprites of bullets and enemies are all cut from this one texture.
    /// </summary>
    private static readonly Texture DotsTexture = new("dots", 256, 256);

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        // The order matters: ignoring everything after the next line would also drop the one pair
        // that may touch.
        ContactLayers.IgnoreAllCollisions();
        ContactLayers.AllowCollisions(BulletLayer, EnemyLayer);
        new SceneObject("camera").AddComponent<Camera>().OrthographicSize = 96;
        DrawingOptions.SortAxis = new Vector3(0, 1, 1);

        var stage = new SceneObject("stage").Transform;
        var figure = CreateSkeletonData();
        // ToArray creates the enemies once, here. A lazy sequence would build new ones each time
        // it is read.
        var enemies = Enumerable.Range(0, EnemyCount).Select(_ => CreateEnemy(figure, stage)).ToArray();

        // As in the game's pools, unused bullets keep the same parent as flying ones. The object "behind" takes the place of all other scene objects.
        var pool = new SceneObject("pool").Transform;
        new SceneObject("behind").AddComponent<SpriteRenderer>().Sprite = CreateSprite(0);
        var templates = Enumerable.Range(0, 8).Select(CreateBulletTemplate).ToArray();
        // Room for more than the 5,150 bullets that it holds at its fullest, so the queue doesn't
        // grow, and allocate, during the measured calls.
        var flying = new Queue<SceneObject>(BulletCount * 2);
        var resting = new Queue<SceneObject>(BulletCount);
        // 150 more than are to fly, because the first call takes 150 out of the air and puts none
        // back.
        for (var i = 0; i < BulletCount + BulletsReplacedPerFrame; i++)
            flying.Enqueue(templates[i % templates.Length].Clone(pool));
        foreach (var bullet in flying)
            Fire(bullet);

        return () =>
        {
            for (var i = 0; i < BulletsReplacedPerFrame; i++)
            {
                var spent = flying.Dequeue();
                spent.SetActive(false);
                resting.Enqueue(spent);
            }

            // Leaves one frame's worth at rest. In the first call 150 rest and none return. From
            // the second on, 300 rest and the older 150 return, so 5,000 fly in each measured
            // frame and a spent bullet stays inactive for exactly one.
            while (resting.Count > BulletsReplacedPerFrame)
            {
                var fresh = resting.Dequeue();
                fresh.SetActive(true);
                Fire(fresh);
                flying.Enqueue(fresh);
            }

            runtime.RunFrame([]);
        };

        // Resets only the place and the target. A bullet that turned or changed its size in an
        // earlier flight starts with that rotation and scale.
        void Fire(SceneObject bullet)
        {
            bullet.Transform.Position = GetRandomPosition();
            bullet.GetComponent<FlyingBullet>()!.Target = enemies[Randomness.Shared.Range(0, EnemyCount)];
        }
    }

    /// <summary>
    /// The eight kinds mix two shapes with four movements: even kinds get a circle, odd ones a box,
    /// and FlyingBullet takes the kind modulo 4. Kind 5, for example, is a box that turns. The
    /// trigger is on a child with BulletLayer, while the body stays on the root.
    /// </summary>
    private static SceneObject CreateBulletTemplate(int kind)
    {
        var bullet = SceneObject.CreateTemplate("bullet");
        bullet.AddComponent<Body2D>();
        bullet.AddComponent<FlyingBullet>().MovementKind = kind;
        var picture = new SceneObject("picture", bullet.Transform) { Layer = BulletLayer };
        picture.AddComponent<SpriteRenderer>().Sprite = CreateSprite(kind);
        var edge = new SceneObject("edge", bullet.Transform) { Layer = BulletLayer };
        if (kind % 2 == 0)
            edge.AddComponent<CircleCollider>().IsTrigger = true;
        else
            edge.AddComponent<BoxCollider>().IsTrigger = true;
        return bullet;
    }

    private static Transform CreateEnemy(SkeletonData figure, Transform stage)
    {
        var enemy = new SceneObject("enemy", stage).Transform;
        enemy.LocalPosition = GetRandomPosition();
        enemy.AddComponent<Target>();
        enemy.AddComponent<Body2D>();
        var skeleton = enemy.AddComponent<Skeleton>();
        skeleton.Data = figure;
        skeleton.Play("wave");
        enemy.AddComponent<SkeletonRenderer>();
        // Gives bones 0, 4 and 8 a collider each, so an enemy has three parts that can be hit. The
        // names must match those in CreateSkeletonData.
        for (var i = 0; i < BonesPerEnemy; i += 4)
        {
            var part = new SceneObject("part", enemy) { Layer = EnemyLayer };
            part.AddComponent<BoneFollower>().BoneName = $"{i}";
            part.AddComponent<CircleCollider>().Radius = 1.5f;
        }

        return enemy;
    }

    private static SkeletonData CreateSkeletonData()
    {
        var figure = new SkeletonData();
        var clip = new SkeletonClip { Name = "wave" };
        for (var i = 0; i < BonesPerEnemy; i++)
        {
            // Four chains of three bones: bones 0 to 3 have no parent, and each later one hangs on
            // the bone four before it, as in 0, 4, 8.
            figure.Bones.Add(new SkeletonBone { Name = $"{i}", Parent = i < 4 ? "" : $"{i - 4}", Position = new Vector2(i % 4, 1) });
            figure.Slots.Add(new SkeletonSlot { Name = $"{i}", Bone = $"{i}", Sprites = [CreateSprite(i)] });
            clip.Bones.Add(new BoneTrack { Name = $"{i}", Rotation = Curve.Line(0, 0, 1, 30) });
        }

        figure.Clips.Add(clip);
        return figure;
    }

    /// <summary>
    /// Cuts a square of 16 pixels from the top row of numbers: number 11 covers x from 176 to 192.
    /// The texture is 256 wide, so numbers from 0 to 15 fit.
    /// </summary>
    private static Sprite CreateSprite(int number) => new($"{number}", DotsTexture, new Rect(number * 16, 0, 16, 16));

    private static Vector3 GetRandomPosition()
        => new(Randomness.Shared.Range(-54f, 54f), Randomness.Shared.Range(-96f, 96f), 0);

    private sealed class FlyingBullet : Component
    {
        public int MovementKind;
        public Transform? Target;

        protected internal override void OnFrame()
        {
            // Kind 0, and kind 3 without a target, match no case and just fly on.
            switch (MovementKind % 4)
            {
                case 1:
                    Transform.Rotate(new Vector3(0, 0, 3));
                    break;
                case 2:
                    // The scale swings between 0.5 and 2.5, so it never reaches zero or turns
                    // negative.
                    Transform.LocalScale = new Vector3(1.5f + MathF.Sin(Time.ScaledSeconds));
                    break;
                case 3 when Target is not null:
                    Transform.Up = Target.Position - Transform.Position;
                    break;
            }

            // Comes after the turn, so that a seeking bullet already moves by its new heading. The
            // step is per frame, not per second: 0.2 is 12 units a second at 60 frames.
            Transform.Translate(new Vector3(0, 0.2f, 0));
        }
    }

    private sealed class Target : Component
    {
        private int hitCount;

        protected internal override void OnTriggerEnter(Collider2D other) => hitCount++;
    }
}
