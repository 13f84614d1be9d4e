namespace Proj_pavik.UI.MainMenu;

/// <summary>The search for an opponent, until both are ready.</summary>
[StandIn("player versus player")]
public sealed class PvpMatchingUI : UIOrderBase
{
    /// <summary>An opponent is found.</summary>
    public void SuccessMatch() { }

    /// <summary>The player is in the room.</summary>
    public void EnterRoom() { }

    /// <summary>So is the opponent, and the battle can begin.</summary>
    public void AllReady() { }

    public void CancleMatching() { }
}
