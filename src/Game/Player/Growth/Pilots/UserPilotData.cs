namespace Proj_pavik;

/// <summary>A pilot whom the player has.</summary>
public sealed class UserPilotData
{
    public int PilotID;
    public int Star;
    public int Level;

    public UserPilotData() { }

    public UserPilotData(int pilotId, int star, int level) => (PilotID, Star, Level) = (pilotId, star, level);
}
