/*
 * Times the exchange of bullets between the game and its pool while 10,000 are in flight.
 * Preparation builds eight templates and fires until the queue is full. Each timed call then gives
 * back the 300 oldest bullets, fires 300 new ones and updates the bullet manager. The queue and
 * the shot counter live on between calls, so the number in flight is the same after each one.
 */
using Proj_pavik;

namespace Pavik.Bench;

internal static class PoolBenchmark
{
    private const int BulletCount = 10_000;
    private const int BulletsReusedPerFrame = 300;
    private const int TemplateCount = 8;

    /// <summary>Measures only how bullets are taken from the pool and given back. What so many bullets cost in a frame is measured separately.</summary>
    public static Action Prepare()
    {
        _ = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        StageSingleControl.Instance.ReInitAll();
        var pool = NewObjectPoolMgr.Instance.BulletPool;
        var templates = new SceneObject[TemplateCount];
        for (var i = 0; i < TemplateCount; i++)
        {
            var template = templates[i] = SceneObject.CreateTemplate($"bullet {i}");
            template.AddComponent<Body2D>();
            template.AddComponent<VlyBullet>();
            var picture = new SceneObject("picture", template.Transform) { Layer = GlobalConst.PlayerbulletLayer };
            picture.AddComponent<CircleCollider>().IsTrigger = true;
            picture.AddComponent<SpriteRenderer>().Sprite = new Sprite("bullet", new Texture("bullet", 32, 32), new Rect(0, 0, 32, 32));
        }

        var flying = new Queue<VlyBullet>(BulletCount * 2);
        var fired = 0;
        while (flying.Count < BulletCount)
            Fire();
        StageSingleControl.Instance.VlyBulletUpdateManager.UpdateBullets(0);

        return () =>
        {
            // Releasing comes before firing, so the pool can hand the same bullets out again. As
            // 10,000 is a multiple of 8, the oldest 300 come from the same templates, in the same
            // numbers, as the next 300.
            for (var i = 0; i < BulletsReusedPerFrame; i++)
                pool.ReleaseBullet(flying.Dequeue(), endsTrail: false, showsEffect: false);
            for (var i = 0; i < BulletsReusedPerFrame; i++)
                Fire();
            StageSingleControl.Instance.VlyBulletUpdateManager.UpdateBullets(0);
        };

        void Fire()
        {
            // The template is chosen before the counter goes up and the position after it: the
            // first bullet uses template 0 at (-49, -89).
            var template = templates[fired % TemplateCount];
            fired++;
            var bullet = pool.GetBullet(template, new Vector3(fired % 100 - 50, fired % 180 - 90, 0))!;
            StageSingleControl.Instance.VlyBulletUpdateManager.AddBullet(bullet);
            flying.Enqueue(bullet);
        }
    }
}
