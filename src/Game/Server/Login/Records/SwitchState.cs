namespace Proj_pavik;

/// <summary>How the last login, or change of the account, went.</summary>
public enum SwitchState
{
    Start = 0,
    Success = 1,
    Fail = 2,
}
