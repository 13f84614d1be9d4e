namespace Ferrox;

/// <summary>Lets code request an initialisation without knowing the code that does it.</summary>
public static class EventBridgeForInit
{
    public static event Action? OnInitializeRequested;

    public static void DisPatch() => OnInitializeRequested?.Invoke();
}
