namespace Proj_pavik;

/// <summary>A team of enemies, which moves them by its steps and ends with the last of them.</summary>
public sealed class EnemyTeamControl : Component
{
    public EnemyTeam? MyTeam { get; private set; }

    /// <summary>The places by their numbers in the team; none where no enemy could be made.</summary>
    public MoveEnemy?[] EnemyTransArray { get; private set; } = [];

    /// <summary>The places that still carry a ship.</summary>
    public List<MoveEnemy> AliveEnemy { get; } = [];

    public void InitTeamMove(EnemyTeam row, bool sendLittleWaveFinish, Vector3 position, BossViewControl? bvc = null, int[]? indexs = null) => MyTeam = row;

    /// <summary>Begins other steps.</summary>
    public void ReSetMoveAction(int[] moveActionRefIds) { }

    /// <summary>Goes on with that step.</summary>
    public void SetIndex(int index) { }

    /// <summary>Removes all ships, and the team with them.</summary>
    public void ClearEnemyTeam(object?[]? args = null) { }
}
