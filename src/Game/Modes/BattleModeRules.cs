namespace Proj_pavik;

/// <summary>The rules of one battle mode, so that code for all modes need not ask which mode it is.</summary>
/// <param name="GetControl">Returns the object that runs the battles of this mode.</param>
/// <param name="PlayCountEvent">The event that quests and achievements count when a battle of this mode begins.</param>
/// <param name="ReturnScreen">The screen that opens when the player comes back from the battle.</param>
public sealed record BattleModeRules(BattleMode Mode, Func<IBattleMode> GetControl, PlayEvent PlayCountEvent, UIEnum ReturnScreen)
{
    private const int DefaultAdId = 1001;

    /// <summary>Whether this mode is the campaign, whose missions cost energy and have stars to collect.</summary>
    public bool IsCampaign { get; init; }

    /// <summary>Whether the battles of this mode are matches against other players. A match can never pause.</summary>
    public bool IsPvpMatch { get; init; }

    /// <summary>Whether several missions of this mode use the same stage. Events then carry the mission's id, see <see cref="GetReportedStageId"/>.</summary>
    public bool MissionsShareStage { get; init; }

    /// <summary>The name of the mode in the statistics; null if they do not record it.</summary>
    public ReportGameMode? StatisticsMode { get; init; }

    /// <summary>The name under which the statistics count the playing time of this mode. If this is null, the statistics do not record its stages.</summary>
    public MineGameModel? PlayTimeMode { get; init; }

    /// <summary>The name of the mode's rewards in the statistics.</summary>
    public ItemWay RewardSource { get; init; } = ItemWay.产出_模式1战斗_单倍;

    /// <summary>The name of the rewards in the statistics if a video has multiplied them.</summary>
    public ItemWay MultipliedRewardSource { get; init; } = ItemWay.产出_模式1战斗_单倍;

    /// <summary>Returns the stage that the player has chosen on the screens before the battle; 0 for none.</summary>
    public Func<int> GetSelectedStageId { get; init; } = static () => HomeDataCenter.CurMission?.id ?? 0;

    /// <summary>Whether the player can take support items along.</summary>
    public bool AllowsSupportItems { get; init; }

    /// <summary>Whether new players are shown how to prepare for the battle.</summary>
    public bool HasPreparationGuide { get; init; } = true;

    /// <summary>Whether an advertisement may come before the battle.</summary>
    public bool HasEntryAD { get; init; }

    /// <summary>The window that only this mode shows during its battles; null for none.</summary>
    public Type? WindowType { get; init; }

    /// <summary>The row of the ship that all players fly in this mode; 0 if they fly their own.</summary>
    public int LentShipId { get; init; }

    /// <summary>Adds the steering of this mode to the ship; null for the usual steering.</summary>
    public Func<SceneObject, ShipControl>? AddSteering { get; init; }

    /// <summary>A text that explains the steering before every battle. Only modes with unusual steering have one.</summary>
    public string? SteeringTipKey { get; init; }

    /// <summary>Returns the weapon level with which the battle begins. The level never falls below it.</summary>
    public Func<ConstSettingConfig, int> GetMinWeaponLevel { get; init; } = static _ => 1;

    /// <summary>Whether the ship's death costs weapon levels.</summary>
    public bool LosesWeaponLevelsOnDeath { get; init; } = true;

    /// <summary>The health that all players have in this mode, before their own percentage bonuses; null if it depends on the player's ship.</summary>
    public Func<ConstSettingConfig, int>? GetFixedHealth { get; init; }

    public bool HasWingman { get; init; } = true;

    /// <summary>Whether the ship shows its health.</summary>
    public bool HasHealthBar { get; init; } = true;

    /// <summary>Whether the player may change to another ship.</summary>
    public bool CanSwitchShip { get; init; } = true;

    public bool PlayerCanShoot { get; init; } = true;

    public bool EnemyCanShoot { get; init; } = true;

    /// <summary>Whether the strength of the enemies depends on the health and the attack with which the player begins the battle.</summary>
    public bool ScalesEnemiesWithPlayer { get; init; }

    /// <summary>Whether buffs of enemies run out. This is off for the horde, where updating a thousand enemies would take too long.</summary>
    public bool HasExpiringEnemyBuffs { get; init; } = true;

    /// <summary>Whether enemies drop gold. The battle counts how much of it the player picks up.</summary>
    public bool EnemiesDropGold { get; init; }

    /// <summary>Whether the player's ship drops something when it dies.</summary>
    public bool PlayerDropsItemsOnDeath { get; init; }

    /// <summary>Whether the battle has a time limit.</summary>
    public bool HasTimeLimit { get; init; }

    public bool ShowsSkills { get; init; } = true;

    public bool ShowsMultiKills { get; init; }

    /// <summary>Whether the buffs of the ship are shown.</summary>
    public bool ShowsBuffs { get; init; } = true;

    /// <summary>Whether the pilot is shown at the beginning, with name and skill.</summary>
    public bool ShowsPilot { get; init; }

    /// <summary>Whether <see cref="MyGlobalEventType.ZLMeetOrHasPilot"/> also tells if the player has more power than the mission recommends.</summary>
    public bool ShowsPowerAdvantage { get; init; }

    /// <summary>Whether the game shows how many boxes the player has gathered, and how many waves are left until the next offer of buffs.</summary>
    public bool ShowsBoxCount { get; init; }

    /// <summary>Whether High actions may offer the player a choice of buffs.</summary>
    public bool CanHighActionsOfferBuffs { get; init; } = true;

    /// <summary>Whether the game opens the window in which the player chooses a buff.</summary>
    public bool ShowsBuffChoice { get; init; } = true;

    /// <summary>How often the player can revive the ship in a battle, for an advertisement or diamonds.</summary>
    public int MaxPaidRevivals { get; init; } = 1;

    /// <summary>The id of the advertisement that revives the ship. <see cref="WinAdId"/> and <see cref="DefeatAdId"/> come after the battle.</summary>
    public int ReviveAdId { get; init; } = DefaultAdId;

    public int WinAdId { get; init; } = DefaultAdId;

    public int DefeatAdId { get; init; } = DefaultAdId;

    /// <summary>Whether the player can stop a wheel after a win to multiply the rewards. In modes without a wheel, a video doubles the rewards.</summary>
    public bool HasRewardWheel { get; init; } = true;

    /// <summary>Whether only the number of kills matters, so that the window after a defeat shows it.</summary>
    public bool ShowsKillCount { get; init; }

    /// <summary>The text that asks whether to leave the battle.</summary>
    public string ExitQuestionKey { get; init; } = "ExitTip";

    /// <summary>Returns the key of the text that says why the battle has ended. After a defeat, the game shows <see cref="DefeatReasonKey"/> instead.</summary>
    public Func<string> GetEndReasonKey { get; init; } = static () => "Battle_Clear";

    /// <summary>The text that tells why the battle was lost.</summary>
    public string DefeatReasonKey { get; init; } = "DefeatTip2";

    /// <summary>The screen to which the player is sent after a defeat, if it is already open for the player.</summary>
    public UIEnum? ScreenAfterDefeat { get; init; }

    /// <summary>Returns the id that a battle's events carry: that of the stage or, with <see cref="MissionsShareStage"/>, of the mission.</summary>
    public int GetReportedStageId(int stageId) => MissionsShareStage ? HomeDataCenter.CurMission?.id ?? 0 : stageId;
}
