namespace Proj_pavik;

/// <summary>Flies an icon along a curve and gives it back where that ends.</summary>
public sealed class BezierMove : PoolObjectBase
{
    private SceneObject? go;
    private Vector3 startPos;
    private Vector3 controlPos;
    private Vector3 endPos;
    private float delay;
    private float duration;
    private float elapsed;
    private bool hasArrived;

    /// <summary>Begins a flight of the given seconds; a delay below 0 has begun already.</summary>
    public void SetMoveInfo(SceneObject moved, Vector3 start, Vector3 control, Vector3 end, float delaySeconds, float seconds)
    {
        (go, startPos, controlPos, endPos, delay, duration) = (moved, start, control, end, delaySeconds, seconds);
        elapsed = 0;
        hasArrived = false;
    }

    public void UpdateMove(float step)
    {
        elapsed += step;
        if (elapsed < delay || !go.IsAlive())
            return;
        if (hasArrived)
        {
            NewObjectPoolMgr.Instance.ImagePool.Release(this);
        }
        else if (go.ActiveInHierarchy)
        {
            // Asked of the clock and not of the place, which the canvas around it rounds.
            var share = (elapsed - delay) / duration;
            hasArrived = !(share < 1);
            go.Transform.Position = Bezier.GetPoint(startPos, controlPos, endPos, hasArrived ? 1 : share);
        }
    }
}
