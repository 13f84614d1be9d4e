namespace Proj_pavik;

/// <summary>One step of a load, such as a scene or an atlas.</summary>
/// <param name="name">The name of the step in the log.</param>
/// <param name="begin">Starts the step. It gets an action, which it has to call when the step is done.</param>
/// <param name="report">Called once, when the step is done.</param>
internal sealed class LoadStep(string name, Action<Action> begin, Action report)
{
    public string Name => name;

    public bool IsDone { get; private set; }

    public bool IsRunning { get; private set; }

    /// <summary>Whether the next step begins only when this one and all before it are done.</summary>
    public bool IsBarrier { get; set; }

    /// <summary>Runs the step. If it fails, the game continues without its result.</summary>
    public void Begin()
    {
        IsRunning = true;
        try
        {
            begin(End);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"The loading step for {name} failed");
            End();
        }
    }

    private void End()
    {
        if (IsDone)
            return;
        IsDone = true;
        IsRunning = false;
        report();
    }
}
