namespace Proj_pavik;

/// <summary>One weapon of a ship.</summary>
public sealed class VlyShotCtrl : PoolObjectBase
{
    /// <summary>Its bullets end with it.</summary>
    public bool isNeedReleaseBullet;

    /// <summary>Its bullets that are still in flight.</summary>
    public List<VlyBullet> m_RuningBulletList { get; } = [];

    /// <summary>What it shoots; none while it rests.</summary>
    public ShotInfo? m_shotInfo { get; set; }

    /// <summary>Called every frame; weapons do not shoot by themselves yet.</summary>
    [StandIn("weapons and bullets")]
    public void UpdateShot(float elapsed) { }

    /// <param name="showsEffect">Shows what the bullets leave behind.</param>
    public void ReleaseAllBullet(bool showsEffect)
    {
        for (var i = m_RuningBulletList.Count - 1; i >= 0; i--)
            NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(m_RuningBulletList[i], endsTrail: true, showsEffect);
        m_RuningBulletList.Clear();
    }

    /// <summary>Called when it goes back to its pool.</summary>
    public void OnRelase()
    {
        if (isNeedReleaseBullet)
            ReleaseAllBullet(showsEffect: true);
        m_shotInfo?.m_shotObj?.ReSetShot();
        m_shotInfo = null;
    }

    public override void DestroyObject()
    {
        ReleaseAllBullet(showsEffect: false);
        m_shotInfo?.m_shotObj?.OnClear();
        m_shotInfo = null;
        base.DestroyObject();
    }

    protected override void OnEnabled() => StageSingleControl.Instance.VlyShotManager.AddShot(this);

    protected override void OnDisabled() => StageSingleControl.Instance.VlyShotManager.RemoveShot(this);

    /// <summary>A pattern and how the weapon shoots it.</summary>
    public sealed class ShotInfo
    {
        public VlyBaseShot? m_shotObj;
    }
}
