namespace Proj_pavik;

/// <summary>A thin beam that sweeps from one angle to another. 0 points up, 90 right.</summary>
public sealed class VlyNewLaserShot : StraightLaser
{
    private const int FirstSweep = 4;

    protected override Vector2 Way
    {
        get
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Angle));
            return new Vector2(sin, cos);
        }
    }

    public override void InitLaser(int mask, float[] param)
    {
        base.InitLaser(mask, param);
        SetSweeps(LaserData.ReadAll(param.AsSpan(Math.Min(FirstSweep, param.Length))));
    }
}
