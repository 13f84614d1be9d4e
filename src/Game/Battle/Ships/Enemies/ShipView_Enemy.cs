namespace Proj_pavik;

/// <summary>An enemy as it is seen: its weapons, and the place in its team that carries it.</summary>
public class ShipView_Enemy : ShipView
{
    /// <summary>The size of ice and sparks on it.</summary>
    public float FreezeScale = 10;

    public bool FreezeUseBig;

    /// <summary>The model's trigger when it appears.</summary>
    public string startAnimName = "";

    /// <summary>The changing parts of a boss; none for others.</summary>
    public BossViewControl? bvc;

    /// <summary>The place that carries it.</summary>
    public MoveEnemy? m_moveEnemy { get; private set; }

    /// <summary>Its row; none for obstacles.</summary>
    public EnemyConfig? m_EnemyConfig { get; protected set; }

    /// <summary>None once it is gone.</summary>
    public RunTimeShipData? runTimeShip { get; protected set; }

    /// <summary>Its end counts as a kill of the battle.</summary>
    public bool NeedSendKill { get; set; }

    /// <summary>Makes the enemy of that row out of the view.</summary>
    public virtual void InitShipView(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied) => (m_EnemyConfig, m_moveEnemy) = (row, place);

    public void ResetMoveEnemy(MoveEnemy place) => m_moveEnemy = place;

    public virtual void DestroyAllWeapon() { }

    /// <param name="weapon">Its number among the enemy's weapons; -1 for all.</param>
    public void SwitchShot(bool on, int weapon) { }

    public void SwitchMoveAndShot(bool on) { }

    public void Freeze(float seconds) { }

    /// <summary>Stuns it by electricity.</summary>
    public void Gandian(float seconds) { }

    /// <summary>The place that held it still lets it go on.</summary>
    public void RelieveFreeze() { }

    public void RecoverHp(float percent) { }

    public void EA_SwitchShowData(int index) { }

    public void EA_SwitchCollider(int index) { }

    /// <summary>Whether one of its colliders is to be aimed at, and not its middle.</summary>
    public bool CheckCollider2D() => false;

    public SceneObject? RandomCollider() => null;
}
