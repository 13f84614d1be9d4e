namespace Proj_pavik;

/// <summary>A row of the table "LoginReward".</summary>
public sealed class LoginReward : ConfigRow;
