namespace Proj_pavik;

/// <summary>The base of lasers with a thin, straight beam that ends at the first ship it hits.</summary>
/// <remarks>A shot that has begun goes on to its end, even if ships may no longer shoot. Only an enemy that leaves the field stops at once.</remarks>
public abstract class StraightLaser : LineLaser
{
    private bool isHitDue;

    protected sealed override bool MayFire => true;

    /// <summary>The direction of the beam, as a vector of length 1.</summary>
    protected abstract Vector2 Direction { get; }

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        growTime = param[1];
        SetWidth(param[2], param[2]);
        Line.PointCount = 2;
    }

    protected override void UpdateBeam()
    {
        isHitDue |= CountDueHits() > 0;
        var (from, way) = (Transform.Position.AsVector2(), Direction);
        var length = lengthRate * MaxLength;
        var hasStruck = Contacts.RayCast(from, way, out var hit, length, hitLayerMask);
        if (hasStruck)
        {
            length = hit.Distance;
            lengthRate = length / MaxLength;
        }

        Line.SetPoint(0, new Vector3(from, 0));
        Line.SetPoint(1, new Vector3(from + way * length, 0));
        if (!hasStruck || !isHitDue)
            return;
        isHitDue = false;
        Strike(hit);
    }
}
