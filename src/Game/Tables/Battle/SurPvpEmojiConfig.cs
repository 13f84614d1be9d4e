namespace Proj_pavik;

/// <summary>A face that a side of a survival battle shows.</summary>
/// <remarks>Nothing reads name.</remarks>
public sealed class SurPvpEmojiConfig : ConfigRow
{
    /// <summary>0 shows it in a bubble.</summary>
    public int Type;

    public string icon = "";
    public string name = "";

    /// <summary>What can bring it up.</summary>
    public EventEnum[] Trigger = [];
}
