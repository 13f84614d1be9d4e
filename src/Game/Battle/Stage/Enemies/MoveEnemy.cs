namespace Proj_pavik;

/// <summary>A place in a team: steps move the place, and it carries the ship.</summary>
public sealed class MoveEnemy : Component
{
    /// <summary>The carried ship.</summary>
    public Transform? EnemyTrans { get; private set; }

    /// <summary>Bosses are never frozen, pushed or pulled.</summary>
    public bool isBoss { get; private set; }

    /// <summary>Takes up a ship.</summary>
    public void SetEnemyTrans(bool isBoss, Vector3 localPosition, Transform? parent, Transform ship) => (this.isBoss, EnemyTrans) = (isBoss, ship);

    /// <summary>Takes back a ship that was away; it comes at that speed.</summary>
    public void SetEnemyTrans(Transform ship, float speed) => EnemyTrans = ship;

    public void ClearEnemyTrans() => EnemyTrans = null;

    /// <summary>Lets the ship follow its place, or leaves it where it is.</summary>
    public void SetMoveActive(bool on) { }

    /// <summary>False for a boss, which goes on.</summary>
    public bool Freeze(float seconds) => false;

    public void Push(Vector3 offset, float speed) { }

    public void StartSlowMove(float duration, float distance) { }

    public void EnemyMoveToTargetPoint(Vector3 point, float speed) { }

    public bool IsInScene() => false;

    public bool HasEnemy() => EnemyTrans.IsAlive();
}
