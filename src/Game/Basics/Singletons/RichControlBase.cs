using CommonGameModule;
using Google.Protobuf;

namespace Proj_pavik;

/// <summary>The base of a feature's controller: it starts after login, and its event handlers go on and off together.</summary>
public abstract class RichControlBase<T> : IControl where T : RichControlBase<T>, new()
{
    private readonly Dictionary<string, MsgDispatcher.EventHandler> listeners = [];
    private readonly List<Action> endings = [];

    public static T I => PerGame<T>.Instance;

    public virtual bool ActiveUpdate { get; set; }

    /// <summary>An event whose first argument switches the listeners; none when empty.</summary>
    protected string StartKey { get; set; } = "";

    /// <summary>For subclasses that have something to do only at the first login of a game.</summary>
    protected bool CustomInit { get; set; }

    /// <summary>Whether the listeners are on the bus.</summary>
    protected bool Added { get; private set; }

    public virtual void OnInit()
    {
        ActiveUpdate = false;
        listeners.Clear();
        if (StartKey.Length > 0)
            MsgDispatcher.AddEventListener(StartKey, HearStart);
        MsgDispatcher.AddEventListener("InitAfterLogin", HearLogin);
        MsgDispatcher.AddEventListener("StopControl", HearStop);
        DefaultListener();
    }

    /// <summary>Every frame, whatever <see cref="ActiveUpdate"/> says.</summary>
    public virtual void Updata(float elapsed, float realElapsed) { }

    /// <summary>Leaves nothing on the bus, so that the framework can start again in the same process.</summary>
    public virtual void OnDispose()
    {
        SwitchListener(false);
        endings.ForEach(static end => end());
        endings.Clear();
        if (StartKey.Length > 0)
            MsgDispatcher.RemoveEventListener(StartKey, HearStart);
        MsgDispatcher.RemoveEventListener("InitAfterLogin", HearLogin);
        MsgDispatcher.RemoveEventListener("StopControl", HearStop);
    }

    /// <summary>The place to register one's own handlers and, as a rule, to switch them on.</summary>
    public virtual void DefaultListener() { }

    /// <summary>Initialises the controller from the player's data; also after an account switch.</summary>
    public virtual void InitAfterLogin() { }

    public virtual void StopControl() { }

    public virtual void SwitchListener(bool on)
    {
        if (on && Added)
            return;
        foreach (var (eventName, handler) in listeners)
        {
            if (on)
                MsgDispatcher.AddEventListener(eventName, handler);
            else
                MsgDispatcher.RemoveEventListener(eventName, handler);
        }

        Added = on;
        ActiveUpdate = on;
    }

    /// <summary>The first handler for a name stays; it is heard once the listeners are switched on.</summary>
    protected void RegListener(string eventName, MsgDispatcher.EventHandler handler) => listeners.TryAdd(eventName, handler);

    /// <summary>Listens to a message of the server until the game ends: <c>Hear&lt;SC_TASK_GET_LIST&gt;(reply => …)</c>, best in <see cref="DefaultListener"/>.</summary>
    protected void Hear<TMessage>(Action<TMessage> listener) where TMessage : class, IMessage => endings.Add(CommonMsgDispatcher.Hear(listener));

    private void HearStart(object?[]? args) => SwitchListener(args.Read<bool>(0, StartKey));

    private void HearLogin(object?[]? args)
    {
        InitAfterLogin();
        // From now on each event that it has asked for would be missed.
        if (listeners.Count > 0 && !Added && StartKey.Length == 0)
            Log.Error($"{typeof(T).Name} hears none of its events, as nothing has called SwitchListener(true).");
    }

    private void HearStop(object?[]? args) => StopControl();
}
