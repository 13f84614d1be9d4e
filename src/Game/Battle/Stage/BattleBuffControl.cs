namespace Proj_pavik;

/// <summary>Offers buffs in the middle of a battle. The next wave waits until the window has closed.</summary>
public sealed class BattleBuffControl : RichControlBase<BattleBuffControl>
{
    /// <summary>The window's title.</summary>
    public string key { get; private set; } = "";

    public bool ShowBox { get; private set; }

    /// <summary>All that is offered costs nothing.</summary>
    public bool FreeType { get; private set; }

    /// <summary>The rows that are offered now.</summary>
    public List<int> SelectIds { get; } = [];

    /// <summary>An action asks for an offer.</summary>
    public void SetBFData(BaseAction action) { }

    /// <summary>A wave of the infinity mode asks for one.</summary>
    public void SetInfinityBFData(string offer) { }

    /// <summary>A box flies from that place to its icon.</summary>
    public void MoveEffect(Vector3 position) { }

    public void MoveBoxEffect(Vector3 position, Action? onArrived) { }

    public void ShowBattleBuffUI() { }

    /// <summary>The window is done: the battle goes on.</summary>
    public void HideBattleBuffUI() { }

    public void SetBFUIState(bool isShown) => MsgDispatcher.SendMessage(MyGlobalEventType.SetBattleBuffIconShow, isShown);

    /// <summary>The place of the best one among <see cref="SelectIds"/>.</summary>
    public int GetRecommondIndex() => 0;

    /// <summary>How often the player took that buff in this battle.</summary>
    public int GetBattleBuffTimes(int buffId) => 0;

    public void AddBattleBuffTimes(int buffId) { }

    public void InitBattleBuffWaves() { }

    /// <summary>Waves until the next offer; -1 for none.</summary>
    public int NextBuffLeft() => -1;
}
