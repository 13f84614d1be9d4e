namespace Proj_pavik;

/// <summary>What an enemy does when it charges at the player, in this order. An enemy that does not come back stays at Charge.</summary>
public enum SortieState
{
    Aim,
    Charge,
    AimBack,
    FlyBack,
    TurnDown,
    Done,
}
