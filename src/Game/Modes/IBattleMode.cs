namespace Proj_pavik;

/// <summary>Runs the battles of one mode.</summary>
public interface IBattleMode : IControl
{
    /// <summary>The name of the event that starts and ends a battle of this mode.</summary>
    string StartKey { get; }

    /// <summary>The High actions that the player's ship gets at the start of each battle in this mode.</summary>
    int[] ShipActionIds { get; }

    /// <summary>Prepares a battle that the player has chosen. Its counters have just been reset, and its scene is not loaded yet.</summary>
    /// <param name="mission">The mission that the player has chosen; null if the stage belongs to no mission.</param>
    void PrepareBattle(Mission? mission);

    /// <summary>Called for events of the player's ship; only matches use it.</summary>
    void OnShipEvent(EventEnum happened);
}
