namespace Proj_pavik;

/// <summary>An emoji that a player of a survival match shows on certain events.</summary>
/// <remarks>Nothing reads name.</remarks>
public sealed class SurPvpEmojiConfig : ConfigRow
{
    /// <summary>How the emoji is shown: 0 in a speech bubble, any other number without one.</summary>
    public int Type;

    public string icon = "";
    public string name = "";

    /// <summary>The events that can trigger the emoji.</summary>
    public EventEnum[] Trigger = [];
}
