namespace Proj_pavik.UI.MainMenu;

/// <summary>A panel for one kind of event. It shows one event after another, and each begins as if there had been none before.</summary>
public abstract class IEventBase_New : Component
{
    private IEventElementBase[]? eventElements;
    private OptionState optionState = OptionState.Clicked;
    private TapPause pause;

    /// <summary>Whether a button leads on from here.</summary>
    public virtual bool HasWayOut => true;

    protected static ExploreSystemControl Explore => ExploreSystemControl.Instance;

    protected ExEvent exEvent { get; private set; } = null!;

    /// <summary>Whether a tap is meant for what stands here, and the first to decide about it.</summary>
    protected bool CanDecide => optionState == OptionState.NotClick && pause.IsOver;

    /// <summary>Shows the event.</summary>
    public virtual void InitEvent(ExEvent row)
    {
        (exEvent, optionState) = (row, OptionState.NotClick);
        AwaitSight();
        eventElements ??= [.. SceneObject.GetComponentsInChildren<IEventElementBase>()];
        foreach (var element in eventElements)
            element.InitEvent(row);
    }

    public void SwitchEvent(bool isOn) => SceneObject.SetActive(isOn);

    /// <summary>The words of an answer, or plain ones where it has none.</summary>
    protected static string GetWords(int option)
        => option != 0 && EventOptionDictionary.GetParam(option) is { } row ? LangText.GetText(row.Des) : LangText.GetText("Explore_Accept");

    /// <inheritdoc cref="ExeventExtra.DrawItems"/>
    protected UserItemData[] DrawItems(int first) => ExeventExtra.DrawItems(exEvent, first);

    /// <summary>An item of the drop pool that the event names at that place.</summary>
    protected UserItemData DrawItem(int place) => UserItemControl.I.DropPoolManager.GetSinglePoolItem(GetInt(place));

    protected int GetInt(int place) => ExeventExtra.GetInt(exEvent, place);

    /// <summary>The text at that place of what the event says; empty where there is none.</summary>
    protected string GetStr(int place) => exEvent.extrainfo.ElementAtOrDefault(place) ?? "";

    /// <summary>Other buttons have come below the finger, whose second tap is not for them.</summary>
    protected void AwaitSight() => pause.Begin();

    /// <summary>Lets a video, or a ticket for it, bring something.</summary>
    protected void OfferVideo(BtnVideo button, Action onWatched) => button.newAddVideoPlayCallBack(isWatched =>
    {
        if (!isWatched || !this.IsAlive())
            return;
        // Whoever has paid is heard, however quick his tap was.
        if (!button.IsFree)
            pause = default;
        if (!CanDecide)
            return;
        button.CountUse();
        onWatched();
    });

    /// <summary>The first tap decides; those that follow are too late.</summary>
    protected bool Decide()
    {
        if (!CanDecide)
            return false;
        optionState = OptionState.Clicked;
        return true;
    }

    /// <summary>Decides for something that costs items. Without them the player sees where to get more, and may decide anew.</summary>
    protected bool DecideToPay(ItemWay way, UserItemData price)
        => CanDecide && UserItemControl.I.TryUseItem(way, price, showLack: true) && Decide();

    /// <summary>An answer that costs nothing and does what its row says.</summary>
    protected void Answer(int option)
    {
        if (Decide())
            RunOption(option);
    }

    /// <summary>For turning away without an answer.</summary>
    protected void Leave()
    {
        if (Decide())
            Explore.LeaveEvent(exEvent);
    }

    /// <summary>The event is over.</summary>
    protected void Finish()
    {
        if (Decide())
            Explore.FinishEvent(exEvent);
    }

    /// <summary>Gives what the event has brought, and goes on with its first answer behind the reward: who takes that saves, and must not find the event again.</summary>
    protected void GiveAndGoOn(ItemWay way, params IReadOnlyList<UserItemData> items)
    {
        TempDataManager.Instance.Give(items, way);
        RunOption(exEvent.option1);
    }

    /// <summary>Gives the reward of a task that is done, which nobody has to remember any more.</summary>
    protected void FinishTask(ItemWay way, IReadOnlyList<UserItemData> rewards)
    {
        ExploreSystemControl.EventOnGoingCtrl.RemoveOnGoingReward(exEvent.id);
        GiveAndGoOn(way, rewards);
    }

    /// <summary>Does what an answer says. Where it leads nowhere, the player leaves.</summary>
    protected void RunOption(int option)
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        var window = windows.GetUI<ExploreEventUI>();
        ExploreSystemControl.EventCtrl.InterpreterOption(EventOptionDictionary.GetParam(option), exEvent);
        // After an end, the next event has a window of its own.
        if (optionState == OptionState.Clicked && window is not null && windows.GetUI<ExploreEventUI>() == window && SceneObject.ActiveSelf)
            Explore.LeaveEvent(exEvent);
    }
}
