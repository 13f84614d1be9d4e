namespace Proj_pavik;

/// <summary>The state of the last login or change of account.</summary>
public enum SwitchState
{
    Start = 0,
    Success = 1,
    Fail = 2,
}
