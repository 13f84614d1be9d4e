namespace Proj_pavik;

/// <summary>When the system reminds the player of the game.</summary>
/// <remarks>Nothing reads param.</remarks>
public sealed class AppNotifyConfig : BaseConfig
{
    public int id;

    /// <summary>Of one priority only one reminder is kept.</summary>
    public int priority;

    /// <summary>1 every day, 2 after the player has left; others are passed over.</summary>
    public int classType;

    /// <summary>Hours after the time of the day.</summary>
    public int waitTime;

    /// <summary>Texts of which one is picked each time.</summary>
    public int[] notifyItemId = [];

    /// <summary>The time of the day: hour and minute.</summary>
    public int[] hourLater = [];

    public int param;

    public override object UniqueID => id;
}
