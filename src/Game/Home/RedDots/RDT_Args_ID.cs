namespace Proj_pavik;

/// <summary>Limits a question about red dots to the thing with this id, for instance one ship.</summary>
public sealed class RDT_Args_ID(int id) : RedDotArgsBase
{
    public int ID { get; set; } = id;
}
