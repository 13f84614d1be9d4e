namespace Proj_pavik;

/// <content>The weapon level, which lasts as long as the battle.</content>
public sealed partial class StageDataManager
{
    private const float WeaponLevelFactorAfterDeath = 0.75f;

    /// <summary>Sets the weapon level, but never outside the range of this battle.</summary>
    public static void SetLevel(int level) => Instance.battle.Level = Math.Max(Instance.battle.MinWeaponLevel, Math.Min(level, PlayerLevelMax));

    /// <summary>Returns the weapon level in this battle.</summary>
    public static int GetPlayerLevel() => Instance.battle.Level;

    public static void AddOneLevel(int count = 1)
    {
        var before = GetPlayerLevel();
        SetLevel(before + count);
        if (GetPlayerLevel() != before)
            RuntimePlayer?.UpgradeShip();
    }

    /// <summary>Returns the weapon level with which the ship appears and shoots: <see cref="PlayerLevelSuper"/> with full power, and outside battles.</summary>
    public static int GetShowLevel()
        => GlobalConstData.CompairBattleStatus(BattleEnum.Home) || RuntimePlayer?.IsInfinitePower() == true ? PlayerLevelSuper : GetPlayerLevel();

    /// <summary>Returns the row of <see cref="PlayerShipWeapon"/> for the present ship and <see cref="GetShowLevel"/>.</summary>
    public static int GetPlayerShipWeaponID() => (SourceShipID * 10) + GetShowLevel();

    /// <summary>Called when the ship has died: takes weapon levels away, in modes in which a death costs some.</summary>
    public void LostLevel()
    {
        if (StageConstData.CheckPlayerDeadLoseLv())
            SetLevel((int)(GetPlayerLevel() * WeaponLevelFactorAfterDeath));
    }
}
