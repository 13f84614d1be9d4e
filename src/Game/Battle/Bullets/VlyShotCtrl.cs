namespace Proj_pavik;

/// <summary>One weapon of a ship.</summary>
public sealed class VlyShotCtrl : PoolObjectBase
{
    public VlyUtil.AXIS m_axisMove;

    /// <summary>Its bullets add its angle to their own.</summary>
    public bool m_inheritAngle;

    /// <summary>Shoots as soon as it is built.</summary>
    public bool m_startOnAwake = true;

    /// <summary>Seconds until the first shot.</summary>
    public float m_startOnAwakeDelay = 1;

    /// <summary>Shoots whenever it is switched on.</summary>
    public bool m_startOnEnable;

    public bool m_loop = true;

    /// <summary>It belongs to the player's side.</summary>
    public bool isPlayer;

    /// <summary>Its bullets end with it.</summary>
    public bool isNeedReleaseBullet;

    /// <summary>Its bullets that are still in flight.</summary>
    public List<VlyBullet> m_RuningBulletList { get; } = [];

    /// <summary>What it shoots; none while it rests.</summary>
    public ShotInfo? m_shotInfo { get; set; }

    /// <summary>Whether it is at work.</summary>
    public bool shooting => false;

    public void StartShotRoutine() { }

    public void StopShotRoutine() { }

    /// <summary>Also ends the volley that it is shooting.</summary>
    public void StopShotRoutineAndPlayingShot() { }

    /// <summary>Whether the battle lets this side shoot.</summary>
    public bool CanShoot() => false;

    /// <summary>Its owner's fire rate has changed.</summary>
    public void SetShotSpeed(float factor) { }

    /// <summary>Called every frame.</summary>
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

        /// <summary>Seconds between two shots, as the table says.</summary>
        public float m_afterDelay;

        /// <summary>The same at the owner's fire rate.</summary>
        public float Finial_afterDelay;

        /// <summary>The weapon's row.</summary>
        public int vlyShotId;
    }
}
