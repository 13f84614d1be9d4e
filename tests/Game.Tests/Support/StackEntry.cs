using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>A window for tests of the window stack. It closes at once, and remembers all calls to it.</summary>
internal sealed class StackEntry(string name, int weight, EUINode node, List<string> calls) : IUIOrder
{
    public SpecialUIState? State { get; set; }

    public void OnSleep(int covering) => calls.Add($"{name} sleeps {covering}");

    public void OnWakeup() => calls.Add($"{name} wakes");

    public int GetUIWeight() => weight;

    public void CloseByWeight(int covering)
    {
        calls.Add($"{name} closes {covering}");
        UIOrderManager.Instance.Remove(this);
    }

    public void CloseByForce() => calls.Add($"{name} stays");

    public int GetUINode() => (int)node;

    public SpecialUIState? GetSpecialUIState() => State;

    public override string ToString() => name;
}
