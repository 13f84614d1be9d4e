namespace Ferrox;

/// <summary>Short methods for the parts of windows, such as adding callbacks and showing pictures.</summary>
/// <remarks>A scene object has only one callback of each kind, so a new one replaces the earlier one. A control such as a button can have several.</remarks>
public static partial class UIExtension
{
    public static void AddClick(this EngineObject target, Action callback) => EventListener.Get(target).onClick = _ => callback();

    public static void AddClick<T>(this EngineObject target, Action<T> callback, T value) => target.AddClick(() => callback(value));

    public static void AddClick<T1, T2>(this EngineObject target, Action<T1, T2> callback, T1 first, T2 second)
        => target.AddClick(() => callback(first, second));

    public static void AddClick(this EngineObject target, PointerDataArgDelegate callback, object? arg)
        => EventListener.Get(target).onClick = pointer => callback(arg, pointer);

    /// <summary>Adds a callback for clicks on the button; a disabled button ignores clicks. After the callback, the event bus reports the click.</summary>
    public static void AddClick(this Button button, Action callback) => button.Clicked.Add(() =>
    {
        callback();
        MsgDispatcher.SendMessage(GlobalEventType.FX_UIButtonClick, button);
    });

    public static void AddEnter(this EngineObject target, Action callback) => EventListener.Get(target).onEnter = _ => callback();

    public static void AddExit(this EngineObject target, Action callback) => EventListener.Get(target).onExit = _ => callback();

    public static void AddDown(this EngineObject target, Action callback) => EventListener.Get(target).onDown = _ => callback();

    public static void AddUp(this EngineObject target, Action callback) => EventListener.Get(target).onUp = _ => callback();

    public static void AddDragEnd(this SceneObject target, Action callback) => DragEventListener.Get(target, null).onEndDrag = _ => callback();

    public static void AddChange(this Dropdown control, Action<int> callback) => control.Changed.Add(callback);

    public static void AddChange(this Toggle control, Action<bool, Toggle> callback) => control.Changed.Add(isOn => callback(isOn, control));

    public static void AddChange(this ScrollView control, Action<Vector2> callback) => control.Changed.Add(callback);

    public static void AddChange(this Slider control, Action<float> callback) => control.Changed.Add(callback);

    public static void AddChange(this InputField control, Action<string> callback) => control.Changed.Add(callback);
}
