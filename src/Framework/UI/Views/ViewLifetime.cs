using System.Collections;
using CommonGameModule;
using Google.Protobuf;

namespace Ferrox;

/// <summary>The listeners and routines of a view. They end when the view's object is destroyed, in whatever way this happens.</summary>
internal sealed class ViewLifetime
{
    private readonly List<(string Event, MsgDispatcher.EventHandler Listener)> listeners = [];
    private readonly List<UpdateHandle> frameCallbacks = [];
    private readonly List<Routine> routines = [];
    private readonly List<Action> endActions = [];
    private SceneObject? owner;
    private bool hasEnded;

    // Checked before each call, because the event bus and UpdateManager may still call a listener that was removed during their loop.
    private bool IsActive => !hasEnded && (owner is null || owner.IsAlive());

    /// <summary>Sets the view's object. When this object is destroyed, the listeners and routines end.</summary>
    public void BindToObject(SceneObject target)
    {
        owner = target;
        if (target.IsAlive())
            (target.GetComponent<DestructionNotifier>() ?? target.AddComponent<DestructionNotifier>()).Destroyed += End;
    }

    public void Listen(string eventName, MsgDispatcher.EventHandler handler)
    {
        if (!IsActive)
            return;
        MsgDispatcher.EventHandler listener = args =>
        {
            if (IsActive)
                MsgDispatcher.Call(handler, eventName, args);
        };
        listeners.Add((eventName, listener));
        MsgDispatcher.AddEventListener(eventName, listener);
    }

    public void Listen<TMessage>(Action<TMessage> listener) where TMessage : class, IMessage => CallAtEnd(CommonMsgDispatcher.Listen(listener, () => IsActive));

    public void CallEveryFrame(UpdateHandle step)
    {
        if (!IsActive)
            return;
        UpdateHandle guarded = () =>
        {
            if (IsActive)
                UpdateManager.Call(step);
        };
        frameCallbacks.Add(guarded);
        UpdateManager.AddHandle(guarded);
    }

    public Routine Run(IEnumerator routine)
    {
        // Run by UpdateManager and not by the view's object, because an object ends its routines when it is switched off.
        var started = UpdateManager.Instance.StartRoutine(IsActive ? routine : Array.Empty<object>().GetEnumerator());
        routines.RemoveAll(static one => one.IsDone);
        routines.Add(started);
        return started;
    }

    public void CallAtEnd(Action ending)
    {
        if (IsActive)
            endActions.Add(ending);
        else
            ending();
    }

    public void End()
    {
        hasEnded = true;
        foreach (var (name, listener) in listeners)
            MsgDispatcher.RemoveEventListener(name, listener);
        foreach (var step in frameCallbacks)
            UpdateManager.RemoveHandle(step);
        foreach (var routine in routines)
            routine.Stop();
        listeners.Clear();
        frameCallbacks.Clear();
        routines.Clear();
        var last = endActions.ToArray();
        endActions.Clear();
        Array.ForEach(last, static ending => ending());
    }
}
