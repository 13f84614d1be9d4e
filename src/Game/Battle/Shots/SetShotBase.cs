namespace Proj_pavik;

/// <summary>Copies a weapon's row into the pattern on the same object. This base class copies nothing, for patterns that only use their template.</summary>
public class SetShotBase : Component
{
    internal const string MuzzleEffectFolder = "Effect/SEffect/";

    /// <exception cref="WeaponBuildException">The row does not fit the pattern.</exception>
    public virtual void InitBullet(IRunTimeShip owner, Weapon row) { }

    /// <summary>Returns the sound of the row, or the usual shooting sound if the row has none. Only patterns that are never silent call this method.</summary>
    protected static int GetShotSoundId(Weapon row) => row.ShotSounds >= 1 ? row.ShotSounds : (int)AudioDefine.battle_shoot01_2009;

    /// <summary>Copies the settings that most patterns take from the row.</summary>
    protected void InitBaseShot(IRunTimeShip owner, Weapon row, VlyBaseShot shot)
    {
        shot.runTimeShip = owner;
        shot.PreSetAngle = row.Angel;
        shot.m_bulletNum = Math.Min(owner.GetTemp_int(row.bulletNum), VlyBaseShot.MaxBullets);
        shot.m_bulletSpeed = owner.GetTemp_float(row.Speed);
        shot.TriggerTime = owner.GetTemp_int(row.bulletTriggerTime);
        shot.m_accelerationSpeed = row.accSpeed;
        shot.m_accelerationTurn = row.accTurn;
        shot.soundID = row.ShotSounds;
        shot.mbulletOffset = row.bulletOffset;
        shot.followParentAngel = row.FollowIns;

        shot.m_useAutoRelease = row.releaseTime > 0;
        if (shot.m_useAutoRelease)
            shot.m_autoReleaseTime = row.releaseTime;
        shot.m_useMaxSpeed = row.MaxSpeed > 0;
        shot.m_maxSpeed = MathF.Max(row.MaxSpeed, 0);
        shot.m_useMinSpeed = row.MinSpeed != 0;
        shot.m_minSpeed = row.MinSpeed;
        shot.m_usePauseAndResume = row.resumeTime > 0 || row.pauseTime > 0;
        (shot.m_pauseTime, shot.m_resumeTime) = shot.m_usePauseAndResume ? (row.pauseTime, row.resumeTime) : (0, 0);

        shot.mSEffectName = row.SEffectName;
        shot.mSEffectLoop = row.SEffectLoop;
        shot.mSEffectOffset = row.SEffectOffset;
        shot.mSEffectRotate = row.SEffectRotate;
        shot.mSEffectScale = row.SEffectScale;
        InitMuzzleEffect(shot);
    }

    private void InitMuzzleEffect(VlyBaseShot shot)
    {
        if (shot.mSEffectName.Length == 0)
        {
            shot.mSEffect?.Stop();
            return;
        }

        if (shot.mSEffect.IsAlive())
            return;
        var effect = NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(MuzzleEffectFolder + shot.mSEffectName, shot.mSEffectOffset, Vector3.One, Transform);
        if (effect is null)
            return;
        // The scale is not passed to the pool, because a mirrored effect has a width below 0, and the pool would replace that.
        if (shot.mSEffectScale != Vector3.Zero)
            effect.Transform.LocalScale = shot.mSEffectScale;
        effect.Transform.LocalEulerAngles = shot.mSEffectRotate;
        effect.Stop();
        shot.mSEffect = effect;
    }
}
