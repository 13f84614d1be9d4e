namespace Proj_pavik;

/// <summary>Tells the whole game where the battle stands.</summary>
public static class GlobalConstData
{
    public static BattleEnum BattleStatus { get; private set; }

    public static void ForceSetBattleStatus(BattleEnum status) => BattleStatus = status;

    public static bool CompairBattleStatus(BattleEnum status) => BattleStatus == status;

    public static bool BwtweenBattleStatus(BattleEnum from, BattleEnum to) => from <= BattleStatus && BattleStatus < to;

    public static bool PassBattleStatus(BattleEnum status) => BattleStatus >= status;
}
