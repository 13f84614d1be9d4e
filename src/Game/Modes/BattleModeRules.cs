namespace Proj_pavik;

/// <summary>What sets one battle mode apart from the others, for everybody who serves them all.</summary>
/// <param name="GetControl">Runs its battles.</param>
/// <param name="Counts">What is counted when one begins.</param>
/// <param name="ReturnScreen">Opened when the player comes back.</param>
public sealed record BattleModeRules(BattleMode Mode, Func<IBattleMode> GetControl, PlayEvent Counts, UIEnum ReturnScreen)
{
    private const int UsualAD = 1001;

    /// <summary>The campaign, with its stars and its price.</summary>
    public bool IsMission { get; init; }

    /// <summary>Against other players, who cannot wait.</summary>
    public bool IsMatch { get; init; }

    /// <summary>One stage serves many missions, so others hear which of them is flown.</summary>
    public bool SharesStage { get; init; }

    /// <summary>The mode's name in the statistics; none if they do not hear of it.</summary>
    public ReportGameMode? ReportedAs { get; init; }

    /// <summary>Where they count the time; without it they follow no stage of the mode.</summary>
    public MineGameModel? TimedAs { get; init; }

    /// <summary>How they know its rewards.</summary>
    public ItemWay RewardWay { get; init; } = ItemWay.产出_模式1战斗_单倍;

    /// <summary>The same once a video has multiplied them.</summary>
    public ItemWay MoreRewardWay { get; init; } = ItemWay.产出_模式1战斗_单倍;

    /// <summary>The stage that was chosen on the screens before; 0 for none.</summary>
    public Func<int> FindStage { get; init; } = static () => HomeDataCenter.CurMission?.id ?? 0;

    /// <summary>Support items come along.</summary>
    public bool TakesItems { get; init; }

    /// <summary>New players are shown how to ready themselves.</summary>
    public bool GuidesPreparation { get; init; } = true;

    /// <summary>An advertisement may come before the battle.</summary>
    public bool HasEntryAD { get; init; }

    /// <summary>A window that belongs to the mode's battles alone.</summary>
    public Type? Window { get; init; }

    /// <summary>The row of the ship that everybody flies; 0 for the player's own.</summary>
    public int LentShip { get; init; }

    /// <summary>In place of the usual steering.</summary>
    public Func<SceneObject, ShipControl>? Steering { get; init; }

    /// <summary>The text that tells everybody how to steer, every time, where that is unusual.</summary>
    public string? SteeringTip { get; init; }

    /// <summary>The weapon level to begin with, below which it never falls.</summary>
    public Func<ConstSettingConfig, int> LeastLevel { get; init; } = static _ => 1;

    /// <summary>The ship's death costs weapon levels.</summary>
    public bool LosesLevels { get; init; } = true;

    /// <summary>The health that all players have alike, before their percentages.</summary>
    public Func<ConstSettingConfig, int>? SharedHealth { get; init; }

    public bool HasWingman { get; init; } = true;

    /// <summary>The ship shows its health.</summary>
    public bool HasHealthBar { get; init; } = true;

    /// <summary>The player may change to another ship.</summary>
    public bool ShipSwitch { get; init; } = true;

    public bool PlayerCanShoot { get; init; } = true;

    public bool EnemyCanShoot { get; init; } = true;

    /// <summary>Enemies are as strong as the player.</summary>
    public bool UseDynamicProperties { get; init; }

    /// <summary>Buffs of enemies run out. A thousand of them have no time for that.</summary>
    public bool EnemyBuffsEnd { get; init; } = true;

    /// <summary>Enemies leave gold, which is counted.</summary>
    public bool DropsGold { get; init; }

    /// <summary>The player's ship drops something when it dies.</summary>
    public bool HasDieItem { get; init; }

    /// <summary>The battle is against time.</summary>
    public bool ShowDead { get; init; }

    public bool ShowSkills { get; init; } = true;

    public bool ShowMultiKill { get; init; }

    /// <summary>The buffs at work on the ship.</summary>
    public bool ShowBuffs { get; init; } = true;

    /// <summary>The pilot introduces himself.</summary>
    public bool ShowPilot { get; init; }

    /// <summary>He also tells whether the player is stronger than the mission asks for.</summary>
    public bool ShowPower { get; init; }

    /// <summary>The boxes that were gathered, and the waves until the next offer.</summary>
    public bool ShowBoxes { get; init; }

    /// <summary>Buffs may be offered.</summary>
    public bool InitBF { get; init; } = true;

    /// <summary>Offers are shown.</summary>
    public bool ShowBF { get; init; } = true;

    /// <summary>How often the player may come back for an advertisement or diamonds.</summary>
    public int WatchAD { get; init; } = 1;

    /// <summary>The advertisement that brings him back, and so on.</summary>
    public int DeadAD { get; init; } = UsualAD;

    public int WinAD { get; init; } = UsualAD;

    public int DefeatAD { get; init; } = UsualAD;

    /// <summary>A wheel multiplies what was won; without it a video doubles everything.</summary>
    public bool HasWheel { get; init; } = true;

    /// <summary>All that counts in the end is how many have fallen.</summary>
    public bool CountsFallen { get; init; }

    /// <summary>The text that asks whether to leave the battle.</summary>
    public string ExitTip { get; init; } = "ExitTip";

    /// <summary>The text that tells what has ended a battle that was not lost before.</summary>
    public Func<string> EndTip { get; init; } = static () => "Battle_Clear";

    /// <summary>The text that tells why it was lost.</summary>
    public string DefeatTip { get; init; } = "DefeatTip2";

    /// <summary>Where a lost battle leads, if the player may go there already.</summary>
    public UIEnum? DefeatScreen { get; init; }

    /// <summary>The number by which others hear of a battle in that stage.</summary>
    public int NameStage(int stageId) => SharesStage ? HomeDataCenter.CurMission?.id ?? 0 : stageId;
}
