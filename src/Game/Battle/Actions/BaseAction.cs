namespace Proj_pavik;

/// <summary>One thing done to a ship, such as "BA_AddBuff", and its arguments.</summary>
public sealed class BaseAction
{
    public string name = "";
    public string[] values = [];
}
