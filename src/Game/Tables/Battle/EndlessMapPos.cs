namespace Proj_pavik;

/// <summary>The position of a level on the map of the endless lane.</summary>
public sealed class EndlessMapPos : ConfigRow
{
    public float[] posArr = [];
}
