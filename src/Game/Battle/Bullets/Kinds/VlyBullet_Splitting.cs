namespace Proj_pavik;

/// <summary>Bursts into a fan of other bullets, after a while or where it hits.</summary>
public sealed class VlyBullet_Splitting : CarrierBullet
{
    public float m_SplitTime;

    /// <summary>Whether the bullet bursts where it hits a ship, and not after <see cref="m_SplitTime"/>.</summary>
    public bool TriggerSplit;

    /// <summary>The number of new bullets: a number, or a formula with values of the ship.</summary>
    /// <remarks><see cref="C_SplitAttackRate"/> and <see cref="C_TriggerTime"/> are written in the same way.</remarks>
    public string m_SplitNum = "1";

    public string C_SplitAttackRate = "1";
    public string C_TriggerTime = "1";
    public float m_betweenAngle;
    public SceneObject? C_SplitPrefab;
    public int C_SplitEffectID;
    public float C_SplitSpeed;
    public float C_ColliderEnableTime;

    /// <summary>The parameters of the new bullets.</summary>
    public float[] m_Splitparam = [];

    private bool isSplitRequested;
    private bool isSplitDue;

    protected override void OnShot()
    {
        isSplitRequested = false;
        isSplitDue = false;
        base.OnShot();
    }

    protected override void UpdateMove(float elapsed)
    {
        NormalUpdateMove(elapsed);
        if (isSplitDue)
        {
            Split();
            End();
        }
        else if (isSplitRequested)
        {
            isSplitDue = true;
        }
        else
        {
            isSplitRequested = !TriggerSplit && m_selfTimeCount > m_SplitTime;
        }
    }

    protected override void TriggerOnce(Collider2D collider)
    {
        TriggerTime--;
        isSplitRequested |= TriggerSplit;
    }

    private void Split()
    {
        var owner = bulletInfo.GetRunTimeShip();
        var attack = owner?.GetTemp_float(C_SplitAttackRate) ?? 1;
        var count = owner?.GetTemp_int(m_SplitNum) ?? 1;
        var hits = owner?.GetTemp_int(C_TriggerTime) ?? 1;
        var info = new BulletInfo(owner, attack, bulletInfo.GetDecayRate(), C_SplitEffectID, m_Splitparam);
        var middle = count % 2 == 0 ? Heading - m_betweenAngle / 2 : Heading;
        for (var i = 0; i < count; i++)
        {
            if (SpawnChildBullet(C_SplitPrefab, MuzzlePosition, info) is not { } child)
                return;
            child.m_ColliderEnableTime = C_ColliderEnableTime;
            LaunchChild(child, C_SplitSpeed, VlyUtil.GetShiftedAngle(i, middle, m_betweenAngle), hits);
        }
    }
}
