namespace Proj_pavik;

/// <summary>What stands on the window stack, see <see cref="UIOrderManager"/>.</summary>
public interface IUIOrder
{
    /// <summary>Whether it covers the entries below. A strip leaves them awake, and the player goes on using them.</summary>
    bool IsCover => true;

    /// <summary>Another entry, of that weight, now covers this one.</summary>
    void OnSleep(int weight);

    /// <summary>This entry is on top, perhaps for some time already: another one has gone, or a new day, morning or week has begun.</summary>
    void OnWakeup();

    int GetUIWeight();

    /// <summary>An entry of that weight takes this one's place.</summary>
    void CloseByWeight(int weight);

    /// <summary>The whole stack closes.</summary>
    void CloseByForce();

    /// <summary>The layer, as a number of <see cref="EUINode"/>.</summary>
    int GetUINode();

    /// <summary>What the entry asks of the home screen's permanent panels, if anything.</summary>
    SpecialUIState? GetSpecialUIState();
}
