namespace Ferrox;

/// <summary>The base class of controls. It gives each control class a single instance.</summary>
public class ControlBase<T> where T : class, new()
{
    public static T I => PerGame<T>.Instance;
}
