namespace Proj_pavik;

/// <summary>Tells the whole game where the battle stands.</summary>
public static class GlobalConstData
{
    public static BattleEnum BattleStatus => PerGame<Progress>.Instance.Status;

    public static void ForceSetBattleStatus(BattleEnum status) => PerGame<Progress>.Instance.Status = status;

    public static bool CompairBattleStatus(BattleEnum status) => BattleStatus == status;

    public static bool BwtweenBattleStatus(BattleEnum from, BattleEnum to) => BattleStatus is var now && from <= now && now < to;

    public static bool PassBattleStatus(BattleEnum status) => BattleStatus >= status;

    private sealed class Progress
    {
        public BattleEnum Status;
    }
}
