namespace Proj_pavik;

/// <summary>A thin beam that sweeps from one angle to another. 0 points up, 90 right.</summary>
public sealed class VlyNewLaserShot : StraightLaser
{
    private const int FirstSweepParameterIndex = 4;

    protected override Vector2 Direction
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
        SetSweeps(LaserData.ReadSweeps(param.AsSpan(Math.Min(FirstSweepParameterIndex, param.Length))));
    }
}
