using CommonGameModule;
using Google.Protobuf;

namespace Proj_pavik;

/// <summary>The base class of a feature's controller. It is initialised after the login, and its event handlers are switched on and off together.</summary>
public abstract class RichControlBase<T> : IControl where T : RichControlBase<T>, new()
{
    private readonly Dictionary<string, MsgDispatcher.EventHandler> listeners = [];
    private readonly List<Action> unsubscribeActions = [];

    public static T I => PerGame<T>.Instance;

    public virtual bool ActiveUpdate { get; set; }

    /// <summary>The name of an event whose first argument switches the listeners on or off. If it is empty, no event does so.</summary>
    protected string StartKey { get; set; } = "";

    /// <summary>Whether the subclass has already done what it does only once in a game. Subclasses set this themselves at the first login.</summary>
    protected bool CustomInit { get; set; }

    /// <summary>Whether the event handlers are switched on.</summary>
    protected bool Added { get; private set; }

    public virtual void OnInit()
    {
        ActiveUpdate = false;
        listeners.Clear();
        if (StartKey.Length > 0)
            MsgDispatcher.AddEventListener(StartKey, OnStartKey);
        MsgDispatcher.AddEventListener("InitAfterLogin", OnLogin);
        MsgDispatcher.AddEventListener("StopControl", OnStop);
        DefaultListener();
    }

    /// <summary>Called in every frame, even if <see cref="ActiveUpdate"/> is false.</summary>
    public virtual void Updata(float elapsed, float realElapsed) { }

    /// <summary>Removes all listeners, so that the framework can start again in the same process.</summary>
    public virtual void OnDispose()
    {
        SwitchListener(false);
        unsubscribeActions.ForEach(static end => end());
        unsubscribeActions.Clear();
        if (StartKey.Length > 0)
            MsgDispatcher.RemoveEventListener(StartKey, OnStartKey);
        MsgDispatcher.RemoveEventListener("InitAfterLogin", OnLogin);
        MsgDispatcher.RemoveEventListener("StopControl", OnStop);
    }

    /// <summary>Subclasses override this to register their event handlers and, usually, to switch them on.</summary>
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

    /// <summary>Registers a handler, which gets its event while the listeners are switched on. A second one for the same event is ignored.</summary>
    protected void RegListener(string eventName, MsgDispatcher.EventHandler handler) => listeners.TryAdd(eventName, handler);

    /// <summary>Listens to a message of the server until the game ends: <c>Listen&lt;SC_TASK_GET_LIST&gt;(reply => …)</c>.</summary>
    /// <remarks>The best place for this call is <see cref="DefaultListener"/>.</remarks>
    protected void Listen<TMessage>(Action<TMessage> listener) where TMessage : class, IMessage => unsubscribeActions.Add(CommonMsgDispatcher.Listen(listener));

    private void OnStartKey(object?[]? args) => SwitchListener(args.Read<bool>(0, StartKey));

    private void OnLogin(object?[]? args)
    {
        InitAfterLogin();
        // Without a StartKey, the listeners have to be switched on by now; otherwise they would never get an event.
        if (listeners.Count > 0 && !Added && StartKey.Length == 0)
            Log.Error($"{typeof(T).Name} gets none of its events, because nothing has called SwitchListener(true).");
    }

    private void OnStop(object?[]? args) => StopControl();
}
