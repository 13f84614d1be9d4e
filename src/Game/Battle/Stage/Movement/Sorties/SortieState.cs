namespace Proj_pavik;

/// <summary>What a ship on a sortie does, in this order; one that never comes back goes on charging.</summary>
public enum SortieState
{
    Aim,
    Charge,
    AimBack,
    FlyBack,
    TurnDown,
    Done,
}
