namespace Proj_pavik;

/// <summary>What a battle mode begins with, as far as modes differ.</summary>
/// <param name="WinAD">The advertisement that its window of a won battle offers, and so on.</param>
internal sealed record BattleModeRules(int WinAD, int DeadAD = BattleModeRules.UsualAD, int DefeatAD = BattleModeRules.UsualAD)
{
    private const int UsualAD = 1001;

    private static readonly Dictionary<int, BattleModeRules> Modes = new()
    {
        [(int)ReportGameMode.LevelMode] = new(2004, 2001, 2007) { HasDieItem = true, ShowMultiKill = true },
        [(int)ReportGameMode.BossChallenge] = new(2005, 2002, 2008) { UseDynamicProperties = true, ShipSwitch = false, WatchAD = 2 },
        [(int)ReportGameMode.Interminable] = new(2006, 2003, 2009) { HasDieItem = true, ShowDead = true },
        [(int)ReportGameMode.TestMode] = new(UsualAD) { HasDieItem = true },
        [(int)ReportGameMode.TrialMode] = new(UsualAD) { UseDynamicProperties = true, HasDieItem = true, ShipSwitch = false },
        [(int)ReportGameMode.EventBattle] = new(3003, 3002) { UseDynamicProperties = true, HasDieItem = true },
        [(int)ReportGameMode.InfinityMode] = new(3003, 3014, 3014) { InitBF = false, WatchAD = 3 },
        [(int)ReportGameMode.Pvp] = new(3003, 3002) { ShowDead = true, InitBF = false, ShowBF = false, WatchAD = 0 },
        [StageConstData.NewInfinityModel] = new(3003, 3002) { HasDieItem = true, ShowDead = true, InitBF = false, ShowBF = false },
        [(int)ReportGameMode.SurPvp] = new(3003, 3002) { ShowDead = true, InitBF = false, ShowBF = false, WatchAD = 0 },
        [(int)ReportGameMode.RS_Gold] = new(2016) { HasDieItem = true, ShipSwitch = false, ShowDead = true, WatchAD = 0 },
        [(int)ReportGameMode.RS_Equip] = new(2017) { ShipSwitch = false, ShowDead = true, PlayerCanShoot = false, WatchAD = 0 },
        [(int)ReportGameMode.RS_Maze] = new(2018)
        {
            ShipSwitch = false, ShowDead = true, ShowSkills = false, PlayerCanShoot = false, EnemyCanShoot = false, WatchAD = 0,
        },
    };

    public bool UseDynamicProperties { get; init; }

    public bool HasDieItem { get; init; }

    public bool ShipSwitch { get; init; } = true;

    public bool ShowDead { get; init; }

    public bool ShowSkills { get; init; } = true;

    public bool ShowMultiKill { get; init; }

    public bool PlayerCanShoot { get; init; } = true;

    public bool EnemyCanShoot { get; init; } = true;

    public bool InitBF { get; init; } = true;

    public bool ShowBF { get; init; } = true;

    public int WatchAD { get; init; } = 1;

    /// <summary>A mode without rules of its own goes on with what the battle before it had.</summary>
    public static BattleModeRules Of(int mode) => Modes.GetValueOrDefault(mode) ?? new BattleModeRules(3006, StageConstData.ADID_Dead, StageConstData.ADID_Defeat)
    {
        UseDynamicProperties = StageConstData.UseDynamicProperties,
        HasDieItem = StageConstData.HasDieItem,
    };
}
