namespace Proj_pavik;

/// <summary>A beam from one bullet to another, which hits every ship that it crosses.</summary>
public sealed class Damager_Linker
{
    private Transform startTransform = null!;
    private LaserRenderCtr beam = null!;
    private BulletCallBack hitTracker = null!;
    private Transform? target;
    private int targetLayerMask;
    private float beamWidth = 2;
    private IntervalTimer hitTimer;
    private bool isBeamScaled;

    /// <param name="bullet">What a hit does. Its parameter 3 is the width of the beam, and its parameter 4 is how many seconds lie between two hits.</param>
    public void Init(Transform start, LaserRenderCtr beam, BulletInfo bullet)
    {
        startTransform = start;
        this.beam = beam;
        hitTracker = new BulletCallBack(bullet);
        targetLayerMask = BattleHelper.GetBulletDamageLayerMask(start.SceneObject.Layer);
        beamWidth = bullet.GetParam(3);
        hitTimer = new IntervalTimer { Seconds = bullet.GetParam(4), ElapsedSeconds = bullet.GetParam(4) };
        if (!isBeamScaled)
            beam.Transform.LocalScale = new Vector3(beamWidth);
        isBeamScaled = true;
        ClearLinkGB();
    }

    public void SetLinkGB(Transform linked) => target = linked;

    public void ClearLinkGB()
    {
        target = null;
        beam.SceneObject.SetActive(false);
    }

    /// <summary>Draws the beam, and hits the ships that it crosses. Called once a frame, after the bullets have moved.</summary>
    public void UpdateLaser()
    {
        if (!target.IsAlive())
        {
            beam.SceneObject.SetActive(false);
            return;
        }

        var from = startTransform.Position;
        var way = target.Position - from;
        var length = way.Length();
        var angle = VlyUtil.GetAngle(from, target.Position, VlyUtil.AXIS.X_AND_Y);
        beam.Transform.Rotation = Rotations.AboutZ(angle);
        beam.SetScale(new Vector3(beamWidth, length / startTransform.LocalScale.X, 1));
        beam.SceneObject.SetActive(true);
        if (!hitTimer.Tick(Time.Delta))
            return;
        var found = StageSingleControl.Instance.RaycastHit2DArrayPool.Get();
        var count = Contacts.OverlapBox((from + way / 2).AsVector2(), new Vector2(beamWidth, length), angle, found.array, targetLayerMask);
        hitTracker.HitAllShips(found.array.AsSpan(0, count));
        found.Release();
    }
}
