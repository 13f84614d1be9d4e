namespace Proj_pavik;

/// <summary>A weapon: its pattern of shots, its bullets and their flight. A number that is stored as text may be a formula with values of the ship.</summary>
/// <remarks>Nothing reads Remark_1 and level.</remarks>
public sealed class Weapon : ConfigRow
{
    public string Remark = "";
    public string Remark_1 = "";
    public int level;

    /// <summary>The template of the pattern of shots; the path is below "Shot/".</summary>
    public string Prefab = "";

    public int ShotSounds;

    /// <summary>The template of the bullet; the path is below "Bullet/". If it is empty, the bullet of the pattern is used.</summary>
    public string bulletName = "";

    /// <summary>Values for the bullet; their meaning depends on its kind.</summary>
    public float[] bulletParam = [];

    /// <summary>The factor for the ship's attack.</summary>
    public string AttackRate = "";

    public string DecayRate = "";
    public bool AutoShot;
    public bool Loop;
    public string Speed = "";
    public float accSpeed;

    /// <summary>The highest speed of a bullet; with 0 or less, there is no limit.</summary>
    public float MaxSpeed;

    /// <summary>The lowest speed of a bullet; with 0, there is no limit.</summary>
    public float MinSpeed;

    public float accTurn;

    /// <summary>How many seconds a bullet exists; with 0 or less, there is no limit.</summary>
    public float releaseTime;

    public float pauseTime;
    public float resumeTime;

    /// <summary>The angle of the shots in degrees, clockwise.</summary>
    public float Angel;

    /// <summary>The seconds until the first shot.</summary>
    public float AwakeDelay;

    /// <summary>The seconds between two shots.</summary>
    public string Frequency = "";

    public string bulletNum = "";

    /// <summary>How many hits a bullet can land until it disappears.</summary>
    public string bulletTriggerTime = "";

    public string EffectID = "";

    /// <summary>Values for the pattern of shots; their meaning depends on its kind.</summary>
    public float[] param = [];

    /// <summary>The number of the boss's part on which the weapon is mounted.</summary>
    public string ParentObject = "";

    public Vector3 bulletOffset;

    /// <summary>The effect at the muzzle; the path is below "Effect/SEffect/".</summary>
    public string SEffectName = "";

    public bool SEffectLoop;
    public Vector3 SEffectOffset;
    public Vector3 SEffectRotate;
    public Vector3 SEffectScale;

    /// <summary>The direction in which the weapon shoots: 1 for that of the part on which it is mounted, any other number for that of the ship.</summary>
    public int FollowIns;
}
