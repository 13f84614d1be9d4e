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

    private Action<float>? onShotSpeed;
    private IRunTimeShip? owner;
    private bool hasBegun;

    // Runs down until the first shot, and from then on counts the seconds since the last one was due.
    private float timer;

    /// <summary>Its bullets that are still in flight.</summary>
    public List<VlyBullet> m_RuningBulletList { get; } = [];

    /// <summary>An enemy that is not yet seen, or no more, does not shoot.</summary>
    internal bool HoldsFire => !isPlayer && !IsInField();

    /// <summary>Whether a shot that has begun may do so.</summary>
    internal bool MayGoOn => CanShoot() && !HoldsFire;

    /// <summary>What it shoots; none while it rests.</summary>
    public ShotInfo? m_shotInfo { get; set; }

    /// <summary>Whether it is at work.</summary>
    public bool shooting { get; private set; }

    public void StartShotRoutine()
    {
        if (shooting)
            return;
        if (m_shotInfo is not { } info)
            Warn("ShotList is null or empty");
        else if (info.m_shotObj is null)
            Warn("all ShotObj of ShotList is not set");
        else if (m_loop && !(info.Finial_afterDelay > 0))
            Warn("loop is true and all AfterDelay of ShotList is zero");
        else
            (shooting, hasBegun, timer) = (true, false, m_startOnAwakeDelay);
    }

    public void StopShotRoutine() => shooting = false;

    /// <summary>Also ends the volley that it is shooting.</summary>
    public void StopShotRoutineAndPlayingShot()
    {
        shooting = false;
        m_shotInfo?.m_shotObj?.FinishedShot();
    }

    /// <summary>Whether the battle lets this side shoot.</summary>
    public bool CanShoot()
        => GlobalConstData.BwtweenBattleStatus(BattleEnum.StartBattle, BattleEnum.GameClear)
            && (isPlayer ? StageConstData.PlayerCanShoot : StageConstData.EnemyCanShoot);

    /// <summary>Its owner's fire rate has changed.</summary>
    public void SetShotSpeed(float factor)
    {
        if (m_shotInfo is not { } info)
            return;
        info.Finial_afterDelay = info.m_afterDelay / factor;
        info.m_shotObj?.UpdateShotSpeed(factor);
    }

    /// <summary>Shoots as fast as that ship does, until it goes back to its pool.</summary>
    public void FollowShotSpeed(IRunTimeShip ship)
    {
        owner = ship;
        ship.AddShotSpeedChangeListener(onShotSpeed ??= SetShotSpeed);
    }

    /// <summary>Called every frame.</summary>
    public void UpdateShot(float elapsed)
    {
        if (elapsed <= 0 || !shooting || !CanShoot() || m_shotInfo is not { m_shotObj: { } shot } info)
            return;
        var delay = info.Finial_afterDelay;
        var next = hasBegun ? timer + elapsed : timer - elapsed;
        if (hasBegun ? next < delay : timer > 0)
        {
            timer = next;
            return;
        }

        if (HoldsFire)
            return;
        // Patterns move once a frame, so a second shot in it would be none.
        timer = !hasBegun ? -timer : delay > 0 ? next % delay : 0;
        shooting = !hasBegun || m_loop;
        hasBegun = true;
        if (!shooting)
            return;
        shot.SetShotCtrl(this);
        // A ship that shoots faster from now on has not missed a shot.
        shot.Overdue = MathF.Min(timer, elapsed);
        shot.Shot();
    }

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
        shooting = false;
        if (isNeedReleaseBullet)
            ReleaseAllBullet(showsEffect: true);
        // What flies on must not end with the weapon's next owner.
        m_RuningBulletList.Clear();
        m_shotInfo?.m_shotObj?.ReSetShot();
        LeaveOwner();
    }

    public override void DestroyObject()
    {
        ReleaseAllBullet(showsEffect: false);
        m_shotInfo?.m_shotObj?.OnClear();
        LeaveOwner();
        base.DestroyObject();
    }

    protected override void OnEnabled()
    {
        StageSingleControl.Instance.VlyShotManager.AddShot(this);
        if (m_startOnEnable)
            StartShotRoutine();
    }

    protected override void OnDisabled()
    {
        shooting = false;
        StageSingleControl.Instance.VlyShotManager.RemoveShot(this);
    }

    protected override void OnDestroyed()
    {
        if (GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish))
            Utils_Log.LogError("被异常回收了，name :" + Name);
    }

    private bool IsInField()
    {
        var (field, place) = (GlobalConstData.MoveRectSize, Transform.Position);
        return field == Vector2.Zero || MathF.Abs(place.X) <= field.X && MathF.Abs(place.Y) <= field.Y;
    }

    private void Warn(string reason) => VlyDebugLog.LogWarning($"{Name} Cannot shot because {reason}.", this);

    private void LeaveOwner()
    {
        if (onShotSpeed is not null)
            owner?.RemoveShotSpeedChangeListener(onShotSpeed);
        (owner, m_shotInfo) = (null, null);
    }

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
