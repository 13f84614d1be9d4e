using System.Collections;
using CommonGameModule;
using Google.Protobuf;

namespace Ferrox;

/// <summary>The listeners and routines of a view. They end when the view's object is destroyed, in whatever way this happens.</summary>
internal sealed class ViewWork
{
    private readonly List<(string Event, MsgDispatcher.EventHandler Listener)> listeners = [];
    private readonly List<UpdateHandle> steps = [];
    private readonly List<Routine> routines = [];
    private readonly List<Action> endings = [];
    private SceneObject? owner;
    private bool isOver;

    // Checked before each call, because the event bus and UpdateManager may still call a listener that was removed during their loop.
    private bool GoesOn => !isOver && (owner is null || owner.IsAlive());

    /// <summary>Sets the view's object. When this object is destroyed, the listeners and routines end.</summary>
    public void Follow(SceneObject target)
    {
        owner = target;
        if (target.IsAlive())
            (target.GetComponent<EndNotice>() ?? target.AddComponent<EndNotice>()).Ended += End;
    }

    public void Hear(string eventName, MsgDispatcher.EventHandler handler)
    {
        if (!GoesOn)
            return;
        MsgDispatcher.EventHandler listener = args =>
        {
            if (GoesOn)
                MsgDispatcher.Call(handler, eventName, args);
        };
        listeners.Add((eventName, listener));
        MsgDispatcher.AddEventListener(eventName, listener);
    }

    public void Hear<TMessage>(Action<TMessage> listener) where TMessage : class, IMessage => AtEnd(CommonMsgDispatcher.Hear(listener, () => GoesOn));

    public void EveryFrame(UpdateHandle step)
    {
        if (!GoesOn)
            return;
        UpdateHandle guarded = () =>
        {
            if (GoesOn)
                UpdateManager.Call(step);
        };
        steps.Add(guarded);
        UpdateManager.AddHandle(guarded);
    }

    public Routine Run(IEnumerator routine)
    {
        // Run by UpdateManager and not by the view's object, because an object ends its routines when it is switched off.
        var started = UpdateManager.Instance.StartRoutine(GoesOn ? routine : Array.Empty<object>().GetEnumerator());
        routines.RemoveAll(static one => one.IsDone);
        routines.Add(started);
        return started;
    }

    public void AtEnd(Action ending)
    {
        if (GoesOn)
            endings.Add(ending);
        else
            ending();
    }

    public void End()
    {
        isOver = true;
        foreach (var (name, listener) in listeners)
            MsgDispatcher.RemoveEventListener(name, listener);
        foreach (var step in steps)
            UpdateManager.RemoveHandle(step);
        foreach (var routine in routines)
            routine.Stop();
        listeners.Clear();
        steps.Clear();
        routines.Clear();
        var last = endings.ToArray();
        endings.Clear();
        Array.ForEach(last, static ending => ending());
    }
}
