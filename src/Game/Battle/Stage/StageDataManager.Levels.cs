namespace Proj_pavik;

/// <content>The weapon level, which lasts as long as the battle.</content>
public sealed partial class StageDataManager
{
    private const float KeptAfterDeath = 0.75f;

    /// <summary>Never leaves the range of this battle.</summary>
    public static void SetLevel(int level) => Instance.battle.Level = Math.Max(Instance.battle.LeastLevel, Math.Min(level, PlayerLevelMax));

    /// <summary>The weapon level in this battle.</summary>
    public static int GetPlayerLevel() => Instance.battle.Level;

    public static void AddOneLevel(int count = 1)
    {
        var before = GetPlayerLevel();
        SetLevel(before + count);
        if (GetPlayerLevel() != before)
            RuntimePlayer?.UpgradeShip();
    }

    /// <summary>The weapon level that is seen.</summary>
    public static int GetShowLevel()
        => GlobalConstData.CompairBattleStatus(BattleEnum.Home) || RuntimePlayer?.IsInfinitePower() == true ? PlayerLevelSuper : GetPlayerLevel();

    /// <summary>The row of <see cref="PlayerShipWeapon"/> for the present ship at the level that is seen.</summary>
    public static int GetPlayerShipWeaponID() => (SourceShipID * 10) + GetShowLevel();

    /// <summary>The ship's death costs weapon levels.</summary>
    public void LostLevel()
    {
        if (StageConstData.CheckPlayerDeadLoseLv())
            SetLevel((int)(GetPlayerLevel() * KeptAfterDeath));
    }
}
