namespace Proj_pavik;

/// <summary>Asks only the red dots of one thing.</summary>
public sealed class RDT_Args_ID(int id) : RedDotArgsBase
{
    public int ID { get; set; } = id;
}
