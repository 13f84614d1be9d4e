namespace Ferrox;

/// <summary>Gives a control class its single instance.</summary>
public class ControlBase<T> where T : class, new()
{
    public static T I => PerGame<T>.Instance;
}
