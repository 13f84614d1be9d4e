namespace Proj_pavik;

/// <summary>One weapon of a ship. It knows when to shoot; its pattern, a <see cref="VlyBaseShot"/>, then fires the bullets.</summary>
public sealed class VlyShotCtrl : PoolObjectBase
{
    public VlyUtil.AXIS m_axisMove;

    /// <summary>Whether the weapon's angle is added to that of its bullets.</summary>
    public bool m_inheritAngle;

    /// <summary>Whether the weapon shoots as soon as it is built.</summary>
    public bool m_startOnAwake = true;

    /// <summary>Seconds until the first shot.</summary>
    public float m_startOnAwakeDelay = 1;

    /// <summary>Whether the weapon shoots each time its object is switched on.</summary>
    public bool m_startOnEnable;

    public bool m_loop = true;

    /// <summary>Whether the weapon belongs to the player's side.</summary>
    public bool isPlayer;

    /// <summary>Whether the weapon's bullets end together with the weapon.</summary>
    public bool isNeedReleaseBullet;

    private Action<float>? onShotSpeedChanged;
    private IRunTimeShip? owner;
    private bool hasFired;

    // Before the first shot: the seconds until it is due. After that: the seconds since the last shot was due.
    private float shotTimer;

    /// <summary>The weapon's bullets that are still flying.</summary>
    public List<VlyBullet> m_RuningBulletList { get; } = [];

    /// <summary>Whether the weapon has to wait, because an enemy must not shoot from outside the field.</summary>
    internal bool MustHoldFire => !isPlayer && !IsInField();

    /// <summary>Whether a shot that has begun may go on.</summary>
    internal bool CanContinueShot => CanShoot() && !MustHoldFire;

    /// <summary>The weapon's pattern and its pauses; null while the weapon is in its pool.</summary>
    public ShotInfo? m_shotInfo { get; set; }

    /// <summary>Whether the weapon is switched on.</summary>
    public bool shooting { get; private set; }

    public void StartShotRoutine()
    {
        if (shooting)
            return;
        if (m_shotInfo is not { } info)
            WarnCannotShoot("ShotList is null or empty");
        else if (info.m_shotObj is null)
            WarnCannotShoot("all ShotObj of ShotList is not set");
        else if (m_loop && !(info.Finial_afterDelay > 0))
            WarnCannotShoot("loop is true and all AfterDelay of ShotList is zero");
        else
            BeginShooting();
    }

    public void StopShotRoutine() => shooting = false;

    /// <summary>Stops shooting, and also ends the volley that is under way.</summary>
    public void StopShotRoutineAndPlayingShot()
    {
        shooting = false;
        m_shotInfo?.m_shotObj?.FinishedShot();
    }

    /// <summary>Returns whether ships on the weapon's side may shoot at this point of the battle.</summary>
    public bool CanShoot()
        => GlobalConstData.BwtweenBattleStatus(BattleEnum.StartBattle, BattleEnum.GameClear)
            && (isPlayer ? StageConstData.PlayerCanShoot : StageConstData.EnemyCanShoot);

    /// <summary>Called when the fire rate of the owner has changed.</summary>
    public void SetShotSpeed(float factor)
    {
        if (m_shotInfo is not { } info)
            return;
        info.Finial_afterDelay = info.m_afterDelay / factor;
        info.m_shotObj?.UpdateShotSpeed(factor);
    }

    /// <summary>Lets the weapon shoot as fast as that ship does, until it goes back to its pool.</summary>
    public void FollowShotSpeed(IRunTimeShip ship)
    {
        owner = ship;
        ship.AddShotSpeedChangeListener(onShotSpeedChanged ??= SetShotSpeed);
    }

    /// <summary>Shoots if a shot is due. Called every frame.</summary>
    public void UpdateShot(float elapsed)
    {
        if (elapsed <= 0 || !shooting || !CanShoot() || m_shotInfo is not { m_shotObj: { } shot } info)
            return;
        var delay = info.Finial_afterDelay;
        var next = hasFired ? shotTimer + elapsed : shotTimer - elapsed;
        var isTooEarly = hasFired ? next < delay : shotTimer > 0;
        if (isTooEarly)
        {
            shotTimer = next;
            return;
        }

        if (MustHoldFire)
            return;
        // At most one shot in a frame, because patterns run only once a frame, and a second shot would be lost.
        if (!hasFired)
            shotTimer = -shotTimer;
        else
            shotTimer = delay > 0 ? next % delay : 0;
        shooting = !hasFired || m_loop;
        hasFired = true;
        if (!shooting)
            return;
        shot.SetShotCtrl(this);
        // After a rise of the fire rate, shotTimer can be longer than this frame.
        // But no shot was due before this frame, so the shot cannot be overdue for longer than the frame has taken.
        shot.OverdueSeconds = MathF.Min(shotTimer, elapsed);
        shot.Shot();
    }

    /// <param name="showsEffect">Whether the effects that the bullets leave behind are shown.</param>
    public void ReleaseAllBullet(bool showsEffect)
    {
        for (var i = m_RuningBulletList.Count - 1; i >= 0; i--)
            NewObjectPoolMgr.Instance.BulletPool.ReleaseBullet(m_RuningBulletList[i], endsTrail: true, showsEffect);
        m_RuningBulletList.Clear();
    }

    /// <summary>Called when the weapon goes back to its pool.</summary>
    public void OnRelase()
    {
        shooting = false;
        if (isNeedReleaseBullet)
            ReleaseAllBullet(showsEffect: true);
        // Forgets the bullets that fly on. Otherwise, they would end together with the bullets of the weapon's next owner.
        m_RuningBulletList.Clear();
        m_shotInfo?.m_shotObj?.ReSetShot();
        DetachFromOwner();
    }

    public override void DestroyObject()
    {
        ReleaseAllBullet(showsEffect: false);
        m_shotInfo?.m_shotObj?.OnClear();
        DetachFromOwner();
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

    private void BeginShooting()
    {
        shooting = true;
        hasFired = false;
        shotTimer = m_startOnAwakeDelay;
    }

    private bool IsInField()
    {
        var field = GlobalConstData.MoveRectSize;
        var place = Transform.Position;
        return field == Vector2.Zero || MathF.Abs(place.X) <= field.X && MathF.Abs(place.Y) <= field.Y;
    }

    private void WarnCannotShoot(string reason) => VlyDebugLog.LogWarning($"{Name} Cannot shot because {reason}.", this);

    private void DetachFromOwner()
    {
        if (onShotSpeedChanged is not null)
            owner?.RemoveShotSpeedChangeListener(onShotSpeedChanged);
        owner = null;
        m_shotInfo = null;
    }

    /// <summary>The pattern of a weapon, and the pauses between its shots.</summary>
    public sealed class ShotInfo
    {
        public VlyBaseShot? m_shotObj;

        /// <summary>Seconds between two shots, as the table says.</summary>
        public float m_afterDelay;

        /// <summary>Seconds between two shots, at the owner's present fire rate.</summary>
        public float Finial_afterDelay;

        /// <summary>The weapon's row.</summary>
        public int vlyShotId;
    }
}
