namespace Ferrox;

/// <summary>The framework's one persistent component: it hears focus and pause and knows the main thread.</summary>
public sealed class FerroxBehaviour : Component
{
    public static int MainThreadId { get; private set; }

    public static void Init() => MainThreadId = Environment.CurrentManagedThreadId;
}
