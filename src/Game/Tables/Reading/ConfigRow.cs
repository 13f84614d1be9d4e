namespace Proj_pavik;

/// <summary>One line of a configuration table; its public fields are the columns.</summary>
public abstract class ConfigRow
{
    public int id;
}
