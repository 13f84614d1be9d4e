namespace Proj_pavik;

/// <summary>One weapon: the pattern it shoots, its bullets and their flight. Texts that stand for numbers may be formulas over the ship's values.</summary>
/// <remarks>Nothing reads Remark_1 and level.</remarks>
public sealed class Weapon : ConfigRow
{
    public string Remark = "";
    public string Remark_1 = "";
    public int level;

    /// <summary>The pattern's template, below "Shot/".</summary>
    public string Prefab = "";

    public int ShotSounds;

    /// <summary>Below "Bullet/"; empty keeps the pattern's own bullet.</summary>
    public string bulletName = "";

    /// <summary>Read by the bullet; what they mean depends on its kind.</summary>
    public float[] bulletParam = [];

    /// <summary>Times the ship's attack.</summary>
    public string AttackRate = "";

    public string DecayRate = "";
    public bool AutoShot;
    public bool Loop;
    public string Speed = "";
    public float accSpeed;

    /// <summary>No limit when 0 or below.</summary>
    public float MaxSpeed;

    /// <summary>No limit when 0.</summary>
    public float MinSpeed;

    public float accTurn;

    /// <summary>Seconds a bullet lives; without end when 0 or below.</summary>
    public float releaseTime;

    public float pauseTime;
    public float resumeTime;

    /// <summary>The angle of the shots in degrees, clockwise.</summary>
    public float Angel;

    /// <summary>Seconds until the first shot.</summary>
    public float AwakeDelay;

    /// <summary>Seconds between two shots.</summary>
    public string Frequency = "";

    public string bulletNum = "";

    /// <summary>Hits until a bullet is spent.</summary>
    public string bulletTriggerTime = "";

    public string EffectID = "";

    /// <summary>Read by the pattern; what they mean depends on its kind.</summary>
    public float[] param = [];

    /// <summary>The number of a boss's mount that holds this weapon.</summary>
    public string ParentObject = "";

    public Vector3 bulletOffset;

    /// <summary>The muzzle's effect, below "Effect/SEffect/".</summary>
    public string SEffectName = "";

    public bool SEffectLoop;
    public Vector3 SEffectOffset;
    public Vector3 SEffectRotate;
    public Vector3 SEffectScale;

    /// <summary>1 aims along the mount, others along the ship.</summary>
    public int FollowIns;
}
