namespace Ferrox;

/// <summary>Lets code ask for an initialisation without knowing who does it.</summary>
public static class EventBridgeForInit
{
    public static event Action? OnInitializeRequested;

    public static void DisPatch() => OnInitializeRequested?.Invoke();
}
