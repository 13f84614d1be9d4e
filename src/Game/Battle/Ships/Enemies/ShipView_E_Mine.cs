namespace Proj_pavik;

/// <summary>A mine: it waits for the player to come near, and its blast harms both sides.</summary>
/// <remarks>The mine explodes in any case, even if it is shot down.</remarks>
public sealed class ShipView_E_Mine : ShipView_Enemy
{
    private const float BlastRadiusFactor = 1.9f;
    private const float CoefficientScale = 1000;

    /// <summary>The trigger for the model's animation when the mine begins to count down.</summary>
    public string AnimTriggerName = "";

    /// <summary>The template of the mark that shows how far the blast will reach.</summary>
    public SceneObject? rangePre;

    /// <summary>Shown instead of <see cref="rangePre"/> while the mine counts down.</summary>
    public SceneObject? boomPre;

    /// <summary>Seconds from the first touch to the blast.</summary>
    public float explosionTime = 1;

    /// <summary>The player's ship sets the mine off by entering this circle.</summary>
    public CircleCollider? circle2D;

    private EffectPoolObject? markEffect;
    private float timer;

    public float blastRadius { get; private set; }

    /// <summary>Whether the mine counts down.</summary>
    public bool isArmed { get; private set; }

    public override void InitShipView(EnemyConfig row, MoveEnemy place, OnHeroZeroEvent? onDied)
    {
        base.InitShipView(row, place, onDied);
        if (circle2D is not null)
            blastRadius = circle2D.Radius * BlastRadiusFactor;
        ShowMarkEffect(rangePre);
    }

    /// <summary>Starts the countdown, or starts it again.</summary>
    public void ReadyToStart()
    {
        isArmed = true;
        timer = 0;
        ShipComponentRef?.SetTrigger(AnimTriggerName);
        ShowMarkEffect(boomPre);
    }

    public override void ShipDestroy(bool killed)
    {
        if (runTimeShip is not { } ship)
            return;
        ShowMarkEffect(null);
        isArmed = false;
        timer = 0;
        Explode(ship);
        base.ShipDestroy(killed: true);
    }

    protected override void OnFrame()
    {
        if (!isArmed)
            return;
        if (timer >= explosionTime)
            runTimeShip?.OnKillSelf();
        else
            timer += Time.Delta;
    }

    protected override void OnTriggerEnter(Collider2D other)
    {
        if (!isArmed && runTimeShip is not null && other.Tag == GlobalConst.PlayerTag)
            ReadyToStart();
    }

    // The attack of enemies is scaled for hits on the player's ship. Against other enemies, it has to be scaled like their health.
    private static int GetAttackOnEnemies(int attack)
    {
        var scaled = StageConstData.GetStageData(StrConst.EnemyHPCoe) / CoefficientScale
            * (attack / (StageConstData.GetStageData(StrConst.EnemyATKCoe) / CoefficientScale));
        return float.IsFinite(scaled) ? (int)scaled : 0;
    }

    private void ShowMarkEffect(SceneObject? template)
    {
        markEffect?.Release();
        markEffect = NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(template, Vector3.Zero, Vector3.One, Transform);
    }

    private void Explode(RunTimeShipData ship)
    {
        var player = StageDataManager.RuntimePlayer;
        try
        {
            var place = GetPos();
            var hit = ship.GetBulletAttackInfo();
            hit.ATK = GetAttackOnEnemies(hit.ATK);
            foreach (var enemy in Stage_EnemyControl.GetAliveEnemy().ToArray())
                if (enemy != this && enemy.runTimeShip is { } struck && Vector2.Distance(enemy.GetPos().AsVector2(), place.AsVector2()) <= blastRadius)
                    struck.BeAttack(hit);
            if (player is not null && Vector3.Distance(StageDataManager.GetPlayerPos(), place) <= blastRadius)
                player.BeAttack(ship.GetBulletAttackInfo());
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Shipview_mine: runtimeShip:{ship.ShipID} RunTimePlayer:{player?.ShipID}");
        }
    }
}
