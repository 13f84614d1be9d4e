namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The base of the panels, one for each kind of event.
/// A panel shows one event after another, so <see cref="InitEvent"/> has to reset everything.
/// </summary>
public abstract class IEventBase_New : Component
{
    private IEventElementBase[]? eventElements;
    private OptionState optionState = OptionState.Clicked;
    private TapCooldown tapCooldown;

    /// <summary>Whether one of the panel's buttons lets the player leave the event. If not, the window shows its own button for that.</summary>
    public virtual bool HasLeaveButton => true;

    protected static ExploreSystemControl ExploreSystemControl => ExploreSystemControl.Instance;

    protected ExEvent exEvent { get; private set; } = null!;

    /// <summary>Whether a tap counts now: the player hasn't decided yet, and has had time to see the present buttons.</summary>
    protected bool CanDecide => optionState == OptionState.NotClick && tapCooldown.IsOver;

    /// <summary>Shows the event.</summary>
    public virtual void InitEvent(ExEvent row)
    {
        exEvent = row;
        optionState = OptionState.NotClick;
        IgnoreTapsBriefly();
        eventElements ??= [.. SceneObject.GetComponentsInChildren<IEventElementBase>()];
        foreach (var element in eventElements)
            element.InitEvent(row);
    }

    public void SwitchEvent(bool isOn) => SceneObject.SetActive(isOn);

    /// <summary>Returns the text of the answer with this id, or "accept" in the player's language if there is no such answer.</summary>
    protected static string GetAnswerText(int option)
        => option != 0 && EventOptionDictionary.GetParam(option) is { } row ? LangText.GetText(row.Des) : LangText.GetText("Explore_Accept");

    /// <inheritdoc cref="ExeventExtra.PickRandomItems"/>
    protected UserItemData[] DrawRandomItems(int first) => ExeventExtra.PickRandomItems(exEvent, first);

    /// <summary>Draws an item from the drop pool whose id is at this place of <see cref="ExEvent.extrainfo"/>.</summary>
    protected UserItemData DrawRandomItem(int place) => UserItemControl.I.DropPoolManager.GetSinglePoolItem(GetInt(place));

    protected int GetInt(int place) => ExeventExtra.GetInt(exEvent, place);

    /// <summary>Returns the text at this place of <see cref="ExEvent.extrainfo"/>; empty if there is none.</summary>
    protected string GetStr(int place) => exEvent.extrainfo.ElementAtOrDefault(place) ?? "";

    /// <summary>Ignores taps for a moment: new buttons have appeared below the finger, and a double tap must not press them.</summary>
    protected void IgnoreTapsBriefly() => tapCooldown.Begin();

    /// <summary>Sets what the button does once the player has watched its video, or has used a ticket instead.</summary>
    protected void BindVideoButton(BtnVideo button, Action onWatched) => button.newAddVideoPlayCallBack(isWatched =>
    {
        if (!isWatched || !this.IsAlive())
            return;
        // The player has paid with a video or a ticket, so this tap must count, however quick it was.
        if (!button.IsFree)
            tapCooldown = default;
        if (!CanDecide)
            return;
        button.RecordUse();
        onWatched();
    });

    /// <summary>Makes this tap the player's decision about the event. Returns false if the tap doesn't count, see <see cref="CanDecide"/>.</summary>
    protected bool TryDecide()
    {
        if (!CanDecide)
            return false;
        optionState = OptionState.Clicked;
        return true;
    }

    /// <summary>
    /// Takes the price, and counts the payment as the player's decision.
    /// If the player has too few items, a window shows where to get more, and the event goes on.
    /// </summary>
    protected bool TryPayAndDecide(ItemWay way, UserItemData price)
        => CanDecide && UserItemControl.I.TryUseItem(way, price, showLack: true) && TryDecide();

    /// <summary>Counts a free answer as the decision about the event, and does what the row of the answer says.</summary>
    protected void Answer(int option)
    {
        if (TryDecide())
            RunOption(option);
    }

    /// <summary>Leaves the event without an answer.</summary>
    protected void Leave()
    {
        if (TryDecide())
            ExploreSystemControl.LeaveEvent(exEvent);
    }

    /// <summary>Ends the event. Unlike <see cref="Leave"/>, this method also reports the event to the statistics as finished.</summary>
    protected void Finish()
    {
        if (TryDecide())
            ExploreSystemControl.FinishEvent(exEvent);
    }

    /// <summary>
    /// Gives the rewards of the event and runs its first answer at once:
    /// the game is saved when the player takes them, and the event must be over by then.
    /// </summary>
    protected void GiveRewardsAndContinue(ItemWay way, params IReadOnlyList<UserItemData> items)
    {
        TempDataManager.Instance.ShowAndGive(items, way);
        RunOption(exEvent.option1);
    }

    /// <summary>Gives the reward of a finished task, and removes this reward from the list of those that wait for the player.</summary>
    protected void FinishTask(ItemWay way, IReadOnlyList<UserItemData> rewards)
    {
        ExploreSystemControl.EventOnGoingCtrl.RemoveOnGoingReward(exEvent.id);
        GiveRewardsAndContinue(way, rewards);
    }

    /// <summary>Does what the answer says. If the answer neither ends the event nor opens another one, the player leaves the event.</summary>
    protected void RunOption(int option)
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        var window = windows.GetUI<ExploreEventUI>();
        ExploreSystemControl.EventCtrl.InterpreterOption(EventOptionDictionary.GetParam(option), exEvent);
        // If the answer has ended this event or opened another one, the window may already show the next event, and must stay open.
        if (optionState == OptionState.Clicked && window is not null && windows.GetUI<ExploreEventUI>() == window && SceneObject.ActiveSelf)
            ExploreSystemControl.LeaveEvent(exEvent);
    }
}
