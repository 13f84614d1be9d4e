namespace Proj_pavik;

/// <summary>A reminder that the device shows while the game is closed, and its time.</summary>
/// <remarks>Nothing reads param.</remarks>
public sealed class AppNotifyConfig : BaseConfig
{
    public int id;

    /// <summary>The priority of the reminder. It matters only for the log, which names just the first reminder of each priority.</summary>
    public int priority;

    /// <summary>1 for a reminder at a time of the day, 2 for one some time after the player has left. Rows with any other number are ignored.</summary>
    public int classType;

    /// <summary>The number of hours from the time in <see cref="hourLater"/> to the reminder.</summary>
    public int waitTime;

    /// <summary>The ids of several texts for the reminder (<see cref="NotifyItemSetDataConfig"/>). The game chooses one of them at random each time.</summary>
    public int[] notifyItemId = [];

    /// <summary>The time of the day from which <see cref="waitTime"/> counts: hour and minute.</summary>
    public int[] hourLater = [];

    public int param;

    public override object UniqueID => id;
}
