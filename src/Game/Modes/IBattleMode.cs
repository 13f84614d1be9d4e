namespace Proj_pavik;

/// <summary>Runs the battles of one mode.</summary>
public interface IBattleMode : IControl
{
    /// <summary>The event that starts and ends the mode.</summary>
    string StartKey { get; }

    /// <summary>High actions that the player's ship starts with in this mode alone.</summary>
    int[] ShipEffects { get; }

    /// <summary>A battle was chosen, and counts nothing yet; its scene is still to be loaded.</summary>
    /// <param name="mission">None for stages without one.</param>
    void MakeReady(Mission? mission);

    /// <summary>Something has happened to the player's ship. Only matches are told.</summary>
    void HearShip(EventEnum happened);
}
