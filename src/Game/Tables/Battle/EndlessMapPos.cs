namespace Proj_pavik;

/// <summary>Where a level stands on the endless map.</summary>
public sealed class EndlessMapPos : ConfigRow
{
    public float[] posArr = [];
}
