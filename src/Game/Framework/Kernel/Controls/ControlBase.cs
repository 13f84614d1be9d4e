namespace Ferrox;

/// <summary>Gives a control class its single instance, which lasts as long as the engine runs.</summary>
public class ControlBase<T> where T : class, new()
{
    private static Runtime? run;
    private static T? instance;

    public static T I
    {
        get
        {
            if (instance is null || run != Runtime.Current)
                (run, instance) = (Runtime.Current, new T());
            return instance;
        }
    }
}
