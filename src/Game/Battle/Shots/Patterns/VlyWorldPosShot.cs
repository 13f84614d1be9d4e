namespace Proj_pavik;

/// <summary>Bullets that begin at places in the field, one after another or all at once.</summary>
public sealed class VlyWorldPosShot : VlyBaseShot
{
    private readonly List<Vector3> positions = [];
    private float interval;
    private float finalInterval;
    private float secondsToNextShot;
    private int nextPositionIndex;

    /// <param name="param">First the seconds between two bullets, or 0 to fire all at once, and then x and y of each place.</param>
    public void InitShot(float[] param)
    {
        finalInterval = interval = param[0];
        positions.Clear();
        for (var i = 1; i + 1 < param.Length; i += 2)
            positions.Add(new Vector3(param[i], param[i + 1], 0));
    }

    public override void Shot()
    {
        nextPositionIndex = 0;
        m_shooting = true;
        secondsToNextShot = Time.Delta - OverdueSeconds;
    }

    public override void UpdateShotSpeed(float factor) => finalInterval = interval / factor;

    protected override void OnFrame()
    {
        if (!m_shooting)
            return;
        if (shotCtrl?.CanContinueShot != true)
        {
            FinishedShot();
            return;
        }

        secondsToNextShot -= Time.Delta;
        if (interval <= 0)
        {
            while (nextPositionIndex < positions.Count)
                ShootFromNextPosition();
            FiredShot();
        }
        else if (secondsToNextShot <= 0)
        {
            OverdueSeconds = -secondsToNextShot;
            secondsToNextShot += finalInterval;
            if (nextPositionIndex < positions.Count)
                ShootFromNextPosition();
            FiredShot();
        }

        if (nextPositionIndex >= positions.Count)
            FinishedShot();
    }

    private void ShootFromNextPosition()
    {
        var place = positions[nextPositionIndex];
        nextPositionIndex++;
        ShotBullet(GetBullet(place), m_bulletSpeed, GetShotAngleZ(), homing: true);
    }
}
