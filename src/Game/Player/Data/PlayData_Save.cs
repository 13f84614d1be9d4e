namespace Proj_pavik;

/// <summary>The player's progress as it is saved.</summary>
public sealed class PlayData_Save
{
    public List<stringIntKV>? stringIntKVList;
}
