namespace Proj_pavik;

/// <summary>Lets an enemy turn to the point where the player is when the attack begins, charge at it, and perhaps fly back the same way.</summary>
internal sealed class CommonSortieState
{
    private const string EffectPath = "Effect/Scene/Sortie_1";
    private const float RotationSeconds = 0.5f;

    private static readonly Vector3 EffectOffset = -Vector3.UnitY;

    private readonly ShipView_Enemy enemyShip;
    private readonly Transform moveTrans;
    private readonly float dashSpeed;
    private readonly int warnLineId;
    private readonly bool comesBack;
    private Vector3 startPos;
    private Vector3 targetPos;
    private Vector3 dashDir;
    private Quaternion startRotation;
    private Quaternion targetRotation;
    private float secondsInState;
    private SceneObject? sortieEffect;

    /// <param name="warnLineId">A row of <see cref="Warnline"/> that shows the way; 0 shows none.</param>
    public CommonSortieState(ShipView_Enemy ship, float dashSpeed, int warnLineId, bool comesBack)
    {
        this.enemyShip = ship;
        this.dashSpeed = dashSpeed;
        this.warnLineId = warnLineId;
        this.comesBack = comesBack;
        moveTrans = ship.Transform;
        Aim(StageDataManager.GetPlayerPos());
    }

    public SortieState State { get; private set; }

    /// <summary>Whether the attack is over, because the ship is back or dead.</summary>
    public bool IsOver => State == SortieState.Done || enemyShip.runTimeShip is null;

    public void Refresh(float elapsed)
    {
        if (IsOver || enemyShip.m_moveEnemy?.IsFrozen == true)
            return;
        secondsInState += elapsed;
        if (State is SortieState.Charge or SortieState.FlyBack)
            DashStep(elapsed);
        else
            Turn();
    }

    /// <summary>Ends the attack and removes its effect from the ship, which may be used again.</summary>
    public void End()
    {
        State = SortieState.Done;
        RemoveEffect();
    }

    private static float GetTurnStateSeconds(SortieState turn) => turn == SortieState.TurnDown ? 1 : 0.7f;

    private void Aim(Vector3 target)
    {
        startPos = moveTrans.Position;
        targetPos = target with { Z = moveTrans.Position.Z };
        dashDir = Vectors.Normalize(targetPos - startPos);

        // An enemy that is already at its target has no direction in which to charge. If it does not come back from this attack, it leaves the field downwards.
        if (dashDir == Vector3.Zero && !comesBack)
            dashDir = -Vector3.UnitY;
        StartTurn(Vectors.SignedAngle(-Vector3.UnitY, dashDir, Vector3.UnitZ));
    }

    private void StartTurn(float angle) => (startRotation, targetRotation) = (moveTrans.Rotation, Rotations.AboutZ(angle));

    private void Turn()
    {
        moveTrans.Rotation = Rotations.Slerp(startRotation, targetRotation, secondsInState / RotationSeconds);
        if (secondsInState >= GetTurnStateSeconds(State))
            EnterState(State + 1);
    }

    private void DashStep(float elapsed)
    {
        moveTrans.Position += dashDir * elapsed * dashSpeed;
        if (comesBack && Vector3.DistanceSquared(startPos, moveTrans.Position) >= Vector3.DistanceSquared(startPos, targetPos))
            EnterState(State + 1);
    }

    private void EnterState(SortieState next)
    {
        State = next;
        secondsInState = 0;
        switch (next)
        {
            case SortieState.Charge:
                AssetLoader.Instance.AsyncLoadPrefab(EffectPath, AttachEffect);
                if (warnLineId != 0)
                    WarnlineCtrl.CreateLine(warnLineId, Rotations.ToEuler(Rotations.FromTo(Vector3.UnitY, dashDir)), moveTrans.Position, null);
                break;
            case SortieState.AimBack:
                RemoveEffect();
                Aim(startPos);
                break;
            case SortieState.TurnDown:
                StartTurn(0);
                break;
        }
    }

    // If loading the effect took long, the charge may already be over.
    private void AttachEffect(SceneObject? template)
    {
        if (State != SortieState.Charge || !template.IsAlive())
            return;
        sortieEffect = template.Clone(moveTrans);
        sortieEffect.Transform.LocalPosition = EffectOffset;
    }

    private void RemoveEffect()
    {
        sortieEffect?.Destroy();
        sortieEffect = null;
    }
}
