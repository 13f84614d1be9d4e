namespace Proj_pavik.UI.MainMenu;

/// <summary>A panel for one kind of event. It shows one event after another, and each begins as if there had been none before.</summary>
public abstract class IEventBase_New : Component
{
    private const float SecondsUntilReward = 0.33f;

    private IEventElementBase[]? eventElements;

    /// <summary>Whether a button leads on from here.</summary>
    public virtual bool HasWayOut => true;

    protected static ExploreSystemControl Explore => ExploreSystemControl.Instance;

    protected ExEvent exEvent { get; private set; } = null!;

    /// <summary>Guards everything that may happen only once for each event.</summary>
    protected OptionState optionState { get; private set; } = OptionState.Clicked;

    private static DropPoolManager Pools => UserItemControl.I.DropPoolManager;

    /// <summary>Shows the event.</summary>
    public virtual void InitEvent(ExEvent row)
    {
        (exEvent, optionState) = (row, OptionState.NotClick);
        eventElements ??= [.. SceneObject.GetComponentsInChildren<IEventElementBase>()];
        foreach (var element in eventElements)
            element.InitEvent(row);
    }

    public void SwitchEvent(bool isOn) => SceneObject.SetActive(isOn);

    /// <summary>The words of an answer, or plain ones where it has none.</summary>
    protected static string GetWords(int option)
        => option != 0 && EventOptionDictionary.GetParam(option) is { } row ? LangText.GetText(row.Des) : LangText.GetText("Explore_Accept");

    /// <summary>One item of each drop pool that the event names from that place on.</summary>
    protected UserItemData[] DrawItems(int first)
        => [.. Pools.GetMultPoolItem([.. Enumerable.Range(first, Math.Max(0, exEvent.extrainfo.Length - first)).Select(GetInt)]).Where(static item => item.ID > 0)];

    /// <summary>An item of the drop pool that the event names at that place.</summary>
    protected UserItemData DrawItem(int place) => Pools.GetSinglePoolItem(GetInt(place));

    protected int GetInt(int place) => ExeventExtra.GetInt(exEvent, place);

    /// <summary>The text at that place of what the event says; empty where there is none.</summary>
    protected string GetStr(int place) => exEvent.extrainfo.ElementAtOrDefault(place) ?? "";

    /// <summary>The first tap decides; those that follow are too late.</summary>
    protected bool Decide()
    {
        var isFirst = optionState == OptionState.NotClick;
        optionState = OptionState.Clicked;
        return isFirst;
    }

    /// <summary>Decides for something that costs items. Without them the player sees where to get more, and may decide anew.</summary>
    protected bool DecideToPay(ItemWay way, UserItemData price)
    {
        if (optionState != OptionState.NotClick || !UserItemControl.I.TryUseItem(way, price.ID, price.Num, showLack: true))
            return false;
        return Decide();
    }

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

    /// <summary>Gives what the event has brought, and goes on with its first answer behind the reward.</summary>
    protected async void GiveAndGoOn(ItemWay way, params IReadOnlyList<UserItemData> items)
    {
        TempDataManager.Instance.Give(items, way);
        await Wait.Seconds(SecondsUntilReward);
        RunOption(exEvent.option1);
    }

    /// <summary>Gives the reward of a task that is done, which nobody has to remember any more.</summary>
    protected void FinishTask(ItemWay way, IReadOnlyList<UserItemData> rewards)
    {
        TempDataManager.Instance.Give(rewards, way);
        ExploreSystemControl.EventOnGoingCtrl.RemoveOnGoingReward(exEvent.id);
        RunOption(exEvent.option1);
    }

    /// <summary>Does what an answer says. Where it leads nowhere, the player leaves.</summary>
    protected void RunOption(int option)
    {
        ExploreSystemControl.EventCtrl.InterpreterOption(EventOptionDictionary.GetParam(option), exEvent);
        if (optionState == OptionState.Clicked && this.IsAlive() && SceneObject.ActiveSelf && FerroxEntry.GetModule<UIModule>().GetUI<ExploreEventUI>() is not null)
            Explore.LeaveEvent(exEvent);
    }
}
