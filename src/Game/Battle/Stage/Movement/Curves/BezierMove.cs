namespace Proj_pavik;

/// <summary>Lets an icon fly along a curve, and gives it back to its pool at the end.</summary>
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

    /// <summary>Begins a flight that takes so many seconds. With a delay below 0, the icon is already on its way.</summary>
    public void SetMoveInfo(SceneObject moved, Vector3 start, Vector3 control, Vector3 end, float delaySeconds, float seconds)
    {
        go = moved;
        startPos = start;
        controlPos = control;
        endPos = end;
        delay = delaySeconds;
        duration = seconds;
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
            // The icon has arrived when its time is over. Its position would not tell, because the canvas rounds positions.
            var share = (elapsed - delay) / duration;
            hasArrived = !(share < 1);
            go.Transform.Position = Bezier.GetPoint(startPos, controlPos, endPos, hasArrived ? 1 : share);
        }
    }
}
