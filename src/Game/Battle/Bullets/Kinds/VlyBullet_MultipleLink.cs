/*
 * Keeps beams between this bullet and the older ones that the link manager picks when it is shot.
 * OnShot registers the bullet under its link id and fills LinkTargets; SetActive(false) undoes
 * both. In between, OnLateFrame runs the damager around the bullet, redraws the beams every frame,
 * and lets them hit only when hitTimer ends an interval.
 */
namespace Proj_pavik;

/// <summary>A bullet that harmful beams connect with several older ones: those with the same link id that are at the right distance.</summary>
public sealed class VlyBullet_MultipleLink : VlyBullet
{
    /// <summary>The components that draw the beams. If there are too few, the first one is copied.</summary>
    public List<LaserRenderCtr> renderCtrList = [];

    private readonly Damager_Continuity damager = new();
    private BulletCallBack? hitTracker;
    private int linkId;
    private int targetLayerMask;
    private float beamWidth = 2;
    private IntervalTimer hitTimer;
    private bool isRegistered;

    private static VlyLinkManager LinkManager => StageSingleControl.Instance.VlyLinkManager;

    /// <summary>The older bullets with which this bullet is connected.</summary>
    public List<VlyBullet_MultipleLink> LinkTargets { get; } = new(8);

    public Vector3 GetPos() => Position;

    public override void SetActive(bool isShown)
    {
        // Only a registered bullet has links to undo, so hiding it before its first shot or twice
        // in a row skips this. The linkId must still be the one it was added with.
        if (!isShown && isRegistered)
        {
            isRegistered = false;
            LinkManager.RemoveBullet_Link(this, linkId);
            LinkTargets.Clear();
            HideBeams(0);
        }

        base.SetActive(isShown);
    }

    protected override void OnShot()
    {
        targetLayerMask = BattleHelper.GetBulletDamageLayerMask(SceneObject.Layer);
        linkId = (int)bulletInfo.GetParam(0);
        damager.InitDamager(Transform, bulletInfo, targetLayerMask, bulletInfo.GetParam(1), bulletInfo.GetParam(2));
        beamWidth = bulletInfo.GetParam(3);
        // The timer starts full, so the first frame in which time passes already hits: with 0.5
        // seconds and a frame of 0.02, 0.52 exceeds 0.5, and 0.02 is carried over.
        hitTimer = new IntervalTimer { Seconds = bulletInfo.GetParam(4), ElapsedSeconds = bulletInfo.GetParam(4) };
        HideBeams(0);
        isRegistered = true;
        LinkManager.AddBullet_Link(this, linkId);
        LinkManager.GetBullet_Link(LinkTargets, this, linkId, (int)bulletInfo.GetParam(5), bulletInfo.GetParam(6), bulletInfo.GetParam(7));
        base.OnShot();
    }

    protected override void UpdateMove(float elapsed)
    {
        ApplyTurnRate(elapsed);
        Advance(elapsed);
        ApplyToTransform();
    }

    protected override void OnLateFrame()
    {
        if (!isRegistered)
            return;
        damager.Update(Time.Delta);
        // Hides the beams left over when targets have gone: with two targets, those from index 2
        // on.
        HideBeams(LinkTargets.Count);
        if (LinkTargets.Count == 0)
            return;
        DrawBeams();
        if (!hitTimer.Tick(Time.Delta))
            return;
        // A hit may destroy a ship and so end the battle, which empties LinkTargets during this loop.
        for (var i = LinkTargets.Count - 1; i >= 0 && i < LinkTargets.Count; i--)
            Strike(LinkTargets[i].GetPos() - Position);
    }

    private void DrawBeams()
    {
        // One beam and three targets give two copies, which stay in the list for later shots. An
        // empty list has nothing to copy, so no beam is drawn, though Strike still hits.
        while (renderCtrList.Count is > 0 and var count && count < LinkTargets.Count)
            renderCtrList.Add(renderCtrList[0].SceneObject.Clone(Transform).GetComponent<LaserRenderCtr>()!);
        for (var i = 0; i < Math.Min(LinkTargets.Count, renderCtrList.Count); i++)
        {
            var beam = renderCtrList[i];
            var end = LinkTargets[i].GetPos();
            // The beam inherits the bullet's scale as its child, so the length is divided by it: a
            // distance of 10 at scale 2 needs 5.
            beam.SetScale(new Vector3(beamWidth, Vector3.Distance(Position, end) / Transform.LocalScale.X, 1));
            beam.Transform.Rotation = Rotations.AboutZ(VlyUtil.GetAngle(Position, end, VlyUtil.AXIS.X_AND_Y));
            beam.SceneObject.SetActive(true);
        }
    }

    private void HideBeams(int firstUnused)
    {
        for (var i = firstUnused; i < renderCtrList.Count; i++)
            renderCtrList[i].SceneObject.SetActive(false);
    }

    // If two beams cross a ship, both hit it.
    private void Strike(Vector3 way)
    {
        hitTracker ??= new BulletCallBack(bulletInfo);
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        var angle = VlyUtil.GetAngle(Vector3.Zero, way, VlyUtil.AXIS.X_AND_Y);
        // The box is centred halfway along the beam and turned with it, so it covers the beam from
        // end to end: for a way of (0, 10), its middle lies 5 above the bullet.
        var count = Contacts.OverlapBox((Position + way / 2).AsVector2(), new Vector2(beamWidth, way.Length()), angle, found.array, targetLayerMask);
        hitTracker.HitAllShips(found.array.AsSpan(0, count));
        // The array goes back to the pool only after HitAllShips has read the span that points
        // into it.
        found.Release();
    }
}
