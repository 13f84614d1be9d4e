namespace Proj_pavik;

/// <summary>A place for one ship in a team of enemies. The team moves the place, and the ship moves along.</summary>
public sealed class MoveEnemy : Component
{
    private const float ArrivalTolerance = 1;
    private const float MinSlowMoveSeconds = 0.001f;

    private ShipView_Enemy? shipView;
    private bool returnToSlot;
    private float backSpeed = 30;
    private float freezeTime;
    private SlowMove? slowMove;

    /// <summary>The carried ship.</summary>
    public Transform? EnemyTrans { get; private set; }

    /// <summary>Whether the ship moves with its place, or is on its way back to it.</summary>
    public bool ChildIn { get; private set; }

    /// <summary>Whether the ship has left its place for an attack of its own, from which it may not come back.</summary>
    public bool IsOnSortie { get; private set; }

    /// <summary>Whether the ship is frozen, and stays where it is.</summary>
    public bool IsFrozen => freezeTime > 0;

    /// <summary>Whether the ship is a boss. Bosses are never frozen, pushed or pulled.</summary>
    public bool isBoss { get; private set; }

    /// <summary>The enemy in this place; null if the place is empty.</summary>
    public ShipView_Enemy? View => HasEnemy() ? shipView : null;

    /// <summary>Puts a new ship into this place.</summary>
    public void SetEnemyTrans(bool isBoss, Vector3 localPosition, Transform? parent, Transform ship)
    {
        this.isBoss = isBoss;
        Transform.SetParent(parent);
        Transform.LocalPosition = localPosition;
        AttachShip(ship);
        ChildIn = true;
    }

    /// <summary>Lets a ship fly to this place at that speed.</summary>
    public void SetEnemyTrans(Transform ship, float speed)
    {
        AttachShip(ship);
        ship.SetParent(Transform);
        BackToMove(speed);
    }

    /// <summary>Takes over the ship of another place.</summary>
    internal void TakeOverShip(MoveEnemy other, float speed)
    {
        if (other.EnemyTrans is not { } ship)
            return;
        var frozenFor = other.freezeTime;
        var wasOnSortie = other.IsOnSortie;
        isBoss = other.isBoss;
        other.ClearEnemyTrans();
        if (wasOnSortie)
        {
            AttachShip(ship);
            SceneObject.SetActive(true);
            StartSortie();
        }
        else
        {
            SetEnemyTrans(ship, speed);
        }

        if (frozenFor > 0)
            Freeze(frozenFor);
    }

    /// <summary>Lets the ship leave its place for an attack of its own, until <see cref="BackToMove"/> is called.</summary>
    public void StartSortie()
    {
        slowMove = null;
        RelinkEnemyParent(false);
        IsOnSortie = true;
    }

    public void BackToMove(float speed)
    {
        IsOnSortie = false;
        backSpeed = speed;
        SceneObject.SetActive(true);
        RelinkEnemyParent(true);
    }

    public void ClearEnemyTrans()
    {
        if (shipView.IsAlive() && shipView.m_moveEnemy == this)
            shipView.ResetMoveEnemy(null);
        EnemyTrans = null;
        shipView = null;
        slowMove = null;
        returnToSlot = false;
        ChildIn = false;
        IsOnSortie = false;
        freezeTime = 0;
    }

    /// <summary>Lets the ship come back to its place, or detaches it from there.</summary>
    public void RelinkEnemyParent(bool on)
    {
        if (!HasEnemy())
            return;
        returnToSlot = on;
        if (!on)
            EnemyTrans!.SetParent(null);
        ChildIn = on;
    }

    /// <summary>Lets the ship follow its place, or stops it where it is. Bosses, and ships on an attack of their own, are not affected.</summary>
    public void SetMoveActive(bool on)
    {
        if (!isBoss && !IsOnSortie)
            RelinkEnemyParent(on);
    }

    /// <summary>Holds the ship where it is. Returns false for a boss, which cannot be frozen.</summary>
    public bool Freeze(float seconds)
    {
        if (isBoss)
            return false;
        freezeTime = Math.Max(freezeTime, seconds);
        RelinkEnemyParent(false);
        return true;
    }

    public void Push(Vector3 offset, float speed)
    {
        backSpeed = speed;
        if (isBoss || !HasEnemy() || EnemyTrans!.Parent != Transform)
            return;
        var pushed = EnemyTrans.Position + offset;
        if (pushed.Y > GlobalConstData.MoveRectSize.Y)
            return;
        EnemyTrans.Position = pushed;
        returnToSlot = true;
    }

    /// <summary>Lets the ship fly backwards for so many seconds, and then forward again for the same time.</summary>
    public void StartSlowMove(float duration, float distance)
    {
        if (!IsOnSortie)
            slowMove ??= new SlowMove(Transform.Position, Transform.Position - Transform.Up * distance, Math.Max(duration, MinSlowMoveSeconds));
    }

    public void EnemyMoveToTargetPoint(Vector3 point, float speed)
    {
        if (!isBoss && HasEnemy())
            EnemyTrans!.Position = Vectors.MoveTowards(EnemyTrans.Position, point, speed * Time.Delta);
    }

    /// <summary>Returns whether this place has a ship, and the ship is within the field.</summary>
    public bool IsInScene()
    {
        if (!HasEnemy())
            return false;
        var place = EnemyTrans!.Position;
        var halfField = GlobalConstData.MoveRectSize;
        return Math.Abs(place.X) <= halfField.X && Math.Abs(place.Y) <= halfField.Y;
    }

    public bool HasEnemy() => EnemyTrans.IsAlive();

    protected override void OnFrame()
    {
        if (!HasEnemy())
            SceneObject.SetActive(false);
        else if (slowMove is not null)
            MoveBackAndForth(slowMove);
        else if (freezeTime > 0)
            UpdateFreeze();
        else if (returnToSlot && !IsInSlot())
            ReturnToSlot();
    }

    private void AttachShip(Transform ship)
    {
        EnemyTrans = ship;
        shipView = ship.GetComponent<ShipView_Enemy>();
        shipView?.ResetMoveEnemy(this);
    }

    private void MoveBackAndForth(SlowMove move)
    {
        move.ElapsedSeconds += Time.Delta;
        var share = move.ElapsedSeconds / move.Duration;
        EnemyTrans!.Position = Vector3.Lerp(move.StartPosition, move.TargetPosition, Math.Max(0, share < 1 ? share : 2 - share));
        if (share < 2)
            return;

        // The place may have moved on in the meantime, so the ship still has to fly back to it.
        slowMove = null;
        returnToSlot = true;
    }

    private void UpdateFreeze()
    {
        freezeTime -= Time.Delta;
        if (freezeTime > 0)
            return;
        freezeTime = 0;
        shipView?.RelieveFreeze();
        if (!IsOnSortie)
            RelinkEnemyParent(true);
    }

    private bool IsInSlot() => EnemyTrans!.Parent == Transform && EnemyTrans.LocalPosition.LengthSquared() < 1e-10f;

    private void ReturnToSlot()
    {
        var ship = EnemyTrans!;
        if (Vector3.Distance(ship.Position, Transform.Position) < ArrivalTolerance)
        {
            ship.SetParent(Transform);
            ship.LocalPosition = Vector3.Zero;
        }
        else
        {
            ship.Position = Vectors.MoveTowards(ship.Position, Transform.Position, backSpeed * Time.Delta);
        }

        ship.LocalRotation = Quaternion.Identity;
    }

    private sealed class SlowMove(Vector3 start, Vector3 target, float duration)
    {
        public readonly Vector3 StartPosition = start;
        public readonly Vector3 TargetPosition = target;
        public readonly float Duration = duration;
        public float ElapsedSeconds;
    }
}
